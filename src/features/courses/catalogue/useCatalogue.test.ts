/*
 * Runs the catalogue against a fake server and checks the first query it sends, the states it
 * reports, and that changed conditions win over a page still on its way. `open` starts it and
 * waits until the catalogue itself is settled; the apps may still be loading then, so the cases
 * wait for those separately.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { effectScope } from 'vue'
import { errorCode } from '@/core/client/requests'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { ALL, NO_RESTRICTION } from './conditions'
import { useCatalogue } from './useCatalogue'

const maths = { id: '102', name: '数学', list: [{ id: '1021', name: '计算' }] }
const classes = { subject_list: [maths], class_list: [], score_way: [], age: [] }

/**
 * The anchor is the same for any length, so it is the number of apps that tells a full page of 10,
 * with more to come, from the last one.
 */
const pageOf = (name: string, length: number) => ({
  list: Array.from({ length }, (_, place) => ({ id: `${name}${place}` })),
  anchor: 'next',
})

async function open(subjectId: string, answers?: Answers) {
  const server = fakeServer({ getSubjectClassList: classes, queryOnlieApp: pageOf('a', 10), ...answers })
  // Gives the composable a scope to live in without a component; stopping it ends its effects with
  // the test.
  const scope = effectScope()
  onTestFinished(() => scope.stop())
  const screen = scope.run(() => useCatalogue(subjectId))!
  await vi.waitFor(() => expect(screen.catalogue.state).not.toBe('loading'))
  return { ...server, ...screen }
}

// Equal ages such as 6 and 6 open the whole range from 2 to 18, and no ages stay none. Comparing
// the whole list of queries also proves that opening sends just one.
it.each([
  ['102', [], { subject_tag: '102' }],
  ['all', [6, 6], { age_range: [2, 18] }],
  ['all', [3, 12], { age_range: [3, 12] }],
])('opens the subject %s with the ages %j', async (id, age, query) => {
  const { sent } = await open(id, { getSubjectClassList: { ...classes, age } })
  await vi.waitFor(() => expect(sent('queryOnlieApp')).toEqual([{ ...NO_RESTRICTION, ...query }]))
})

it('loads no apps for an unknown subject', async () => {
  const { catalogue, sent } = await open('999')
  expect([catalogue.state, sent('queryOnlieApp')]).toEqual(['missing', []])
})

it.each([
  ['a refusal', refusal(errorCode.ERR_MSG_PARAM), 'failed'],
  ['no answer', offline, 'failed'],
  ['a page without apps', pageOf('', 0), 'empty'],
])('takes %s for what it is', async (_, queryOnlieApp, state) => {
  const { apps } = await open('102', { queryOnlieApp })
  await vi.waitFor(() => expect(apps.state).toBe(state))
})

it('keeps a late page of the old conditions out of the new list', async () => {
  const { apps, filterBy, answer } = await open('102')
  await vi.waitFor(() => expect(apps.state).toBe('more'))
  // A request with an anchor continues the old list and gets the late page; one without an anchor
  // starts the new list.
  answer({ queryOnlieApp: ({ anchor }) => (anchor ? pageOf('late', 10) : pageOf('new', 1)) })
  void apps.more()
  // Gives the load of the next page a turn to begin before the conditions change.
  await Promise.resolve()
  filterBy({ subject: { first: maths, secondary: ALL }, sort: { id: 'hot', name: '' }, ages: [] })
  await vi.waitFor(() => expect(apps.state).toBe('ended'))
  expect(apps.items).toEqual([{ id: 'new0' }])
})
