/*
 * Mounts the selection on a test page and checks which app requests follow from picks and sort,
 * and which replies reach the list.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { type Answers, fakeServer, offline, pending } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { fixedGroups } from './groups'
import { toggled } from './picks'
import { SORTS, useSelection } from './useSelection'

const pageOf = (id: string) => ({ list: [{ id, tags: [] }], anchor: 'next' })

/**
 * `selection` is filled while the page is set up, so spreading it below relies on setup having run
 * by then.
 */
function open(answers: Answers) {
  const server = fakeServer({ getSubjectClassList: { subject_list: [], class_list: [] }, ...answers })
  let selection!: ReturnType<typeof useSelection>
  const page = showOnPage({
    setup() {
      selection = useSelection()
      return () => null
    },
  })
  onTestFinished(page.close)
  return { ...server, ...selection }
}

it('lists all apps, also when the subjects fail to load', async () => {
  const { apps, sent } = open({ getSubjectClassList: offline, appFilter: pageOf('any') })
  await vi.waitFor(() => expect(apps.items).toHaveLength(1))
  expect(sent('appFilter')).toEqual([
    { subject_id: '', class_id: '', filter_list: [], anchor: '', limit: 10, sort_key: 'thread_count', sort_value: -1 },
  ])
})

it('never shows a late page under another subject and sort', async () => {
  const { apps, picks, sort, sent, answer } = open({ appFilter: pageOf('any') })
  await vi.waitFor(() => expect(apps.state).toBe('more'))
  const late = pending<ReturnType<typeof pageOf>>()
  // A request without a subject hangs until `late` is resolved, while one with a subject is
  // answered at once.
  answer({ appFilter: ({ subject_id }) => (subject_id ? pageOf(subject_id) : late.answer()) })
  const secondPage = apps.more()
  await vi.waitFor(() => expect(sent('appFilter')).toHaveLength(2))

  // Picks and sort change in the same tick, so a single restart covers both. The late page then
  // arrives for a list that has already been emptied, and must not fill it.
  picks.value = toggled([], fixedGroups()[0]!, { id: 'maths', name: '数学' })
  sort.value = SORTS.at(-1)!
  late.resolve(pageOf('late'))
  await secondPage
  expect(apps.items).toEqual([])
  await vi.waitFor(() => expect(apps.items).toMatchObject([{ id: 'maths' }]))
  expect(sent('appFilter').slice(2)).toMatchObject([{ anchor: '', sort_key: 'final_star' }])
})
