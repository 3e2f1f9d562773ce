/*
 * Runs the circle chooser against a fake server and checks which circles it lists, what it marks
 * in the menu and which queries it sends. `open` answers the requests for the menu and leaves
 * those for circles to each test. As everything loads asynchronously, the tests wait with
 * `settled` or `vi.waitFor` before they act or compare.
 */
import { expect, it, vi } from 'vitest'
import type { CircleInfo } from '@/core/content/records'
import { fakeServer, offline, pending } from '@/testing/fakeServer'
import { type CircleChooser, useCircleChooser } from './useCircleChooser'

const circle = (_id: string, dist_id = 'd1', app_id = ''): CircleInfo => ({
  _id,
  title: _id,
  icon: '',
  dist_id,
  app_id,
})

/**
 * k1 belongs to 其他 and stands first, so the expected order proves that this group is moved to the
 * end. k4 names a set that is missing from `sets` and lands in no group.
 */
const subjects = [
  { _id: 'k1', name: '习惯', subject_set_id: '9' },
  { _id: 'k2', name: '识字', subject_set_id: '1' },
  { _id: 'k3', name: '作文', subject_set_id: '1' },
  { _id: 'k4', name: '天文', subject_set_id: 'unknown' },
]
const sets = [
  { id: '1', name: '语文' },
  { id: '9', name: '其他' },
]
const channels = [
  { _id: 'd1', title: '周末', type: 0 },
  { _id: 'd2', title: '学习', type: 1, class_subject_list: subjects },
]

/** `select` answers the queries for circles. */
async function open(select: (query: Record<string, unknown>) => CircleInfo[] | Promise<CircleInfo[]>, chosen = ['']) {
  const server = fakeServer({
    cmdQueryChannel: { channel_list: channels, my_circle: [circle('mine'), circle('old')] },
    cmdGetSubjectSetList: { list: sets },
    cmdSelectCircle: async (query) => ({ circle_list: await select(query) }),
  })
  const chooser = useCircleChooser(chosen)
  // d1 is marked by `showFirst` once the menu is there. Choosing earlier would let that step
  // overwrite the choice.
  await vi.waitFor(() => expect(chooser.current).toBe('d1'))
  const queries = () => server.sent('cmdSelectCircle')
  return { chooser, queries }
}

const shown = ({ circles }: CircleChooser) => circles.items.map(({ _id }) => _id)
const settled = (chooser: CircleChooser, ids: string[]) => vi.waitFor(() => expect(shown(chooser)).toEqual(ids))

it('orders the circles of a channel by groups of subjects', async () => {
  const { chooser, queries } = await open(() => [circle('a')])
  await settled(chooser, ['a'])
  // The first channel isn't by subject, so the menu doesn't wait for the subject sets, and the
  // groups may come after the circles.
  await vi.waitFor(() => expect(chooser.channels[1]?.groups).not.toEqual([]))
  const learning = chooser.channels[1]!
  expect(learning.groups).toEqual([
    { name: '语文', subjectIds: ['k2', 'k3'] },
    { name: '其他', subjectIds: ['k1'] },
  ])

  chooser.chooseChannel(learning)
  expect([chooser.areGroupsOpen, chooser.group?.name]).toEqual([true, '语文'])
  chooser.chooseGroup(learning, learning.groups[1]!)
  // A second tap folds the groups and goes back to the first of them, although 其他 was chosen in
  // between.
  chooser.chooseChannel(learning)
  expect([chooser.areGroupsOpen, chooser.group?.name]).toEqual([false, '语文'])
  await vi.waitFor(() =>
    expect(queries().at(-1)).toEqual({ class_type: ['k2', 'k3'], dist_id: ['d2'], search_key: '' }),
  )
})

// Late means that the first request for the sets is still open at the tap; lost means that it
// failed and a later one has to bring them.
it.each(['late', 'lost'])('unfolds a channel by subject whose groups are %s when it is tapped', async (fate) => {
  const groups = pending<{ list: typeof sets }>()
  const server = fakeServer({
    cmdQueryChannel: { channel_list: channels },
    cmdGetSubjectSetList: fate === 'late' ? groups.answer : offline,
    cmdSelectCircle: { circle_list: [circle('a')] },
  })
  const chooser = useCircleChooser([])
  await vi.waitFor(() => expect(server.sent('cmdGetSubjectSetList')).toHaveLength(1))
  if (fate === 'lost') server.answer({ cmdGetSubjectSetList: { list: sets } })

  chooser.chooseChannel(chooser.channels[1]!)
  // Matters to the late case only, as the lost one never hands out this answer.
  groups.resolve({ list: sets })
  await vi.waitFor(() => expect([chooser.areGroupsOpen, chooser.group?.name]).toEqual([true, '语文']))
  // The empty list belongs to the first channel. No query for d2 without subjects may come between
  // the two.
  expect(server.sent('cmdSelectCircle').map(({ class_type }) => class_type)).toEqual([[], ['k2', 'k3']])
})

it('sends a search once, and leaves the chosen circle out', async () => {
  const { chooser, queries } = await open(({ search_key }) => (search_key ? [circle('a'), circle('old')] : []), ['old'])
  chooser.search = '露营'
  await settled(chooser, ['a'])
  // The one answer to a query ends the list, so asking for more must not send the search again.
  await chooser.circles.more()
  expect(chooser.circles.state).toBe('ended')
  expect(queries().filter(({ search_key }) => search_key === '露营')).toHaveLength(1)
})

it('shows the first channel once a retry has brought the menu', async () => {
  const server = fakeServer({ cmdQueryChannel: offline, cmdGetSubjectSetList: offline })
  const chooser = useCircleChooser([])
  await vi.waitFor(() => expect(chooser.menu.state).toBe('failed'))
  // The subject sets stay offline, which doesn't hold up the circles of a first channel that isn't
  // by subject.
  server.answer({ cmdQueryChannel: { channel_list: channels }, cmdSelectCircle: { circle_list: [circle('a')] } })
  await chooser.menu.refresh()
  await settled(chooser, ['a'])
})

it("doesn't mix a late answer into the user's circles", async () => {
  // Replaced by the resolver of the latest query, so the test decides when the server answers.
  let answer = (_: CircleInfo[]) => {}
  const { chooser, queries } = await open(() => new Promise((resolve) => (answer = resolve)), ['old'])
  await vi.waitFor(() => expect(queries()).toHaveLength(1))
  chooser.chooseMine()
  await settled(chooser, ['mine'])
  answer([circle('late')])
  // Lets the callbacks of the late answer run first. Without this pause the check could pass
  // before they had a chance to change the list.
  await new Promise((resolve) => setTimeout(resolve))
  expect([shown(chooser), chooser.circles.state]).toEqual([['mine'], 'ended'])
})

it('searches in all channels, also for nothing once the text is deleted', async () => {
  const { chooser, queries } = await open(({ search_key }) => [circle(`found ${search_key}`)])
  chooser.search = '露营'
  await settled(chooser, ['found 露营'])
  chooser.search = ''
  await settled(chooser, ['found '])
  // Emptying the text doesn't return to d1: empty lists ask for all channels and subjects.
  expect(queries().at(-1)).toEqual({ class_type: [], dist_id: [], search_key: '' })
  expect(chooser.current, 'no channel is marked').toBe('')
})

// The channel's title is put in front only when `dist_id` is found in the menu, and `appName`
// repeats the circle's title only when there is an app id.
it.each([
  ['of a channel', circle('画画', 'd2', 'a1'), { name: '学习-画画', appId: 'a1', appName: '画画', distId: 'd2' }],
  ['of an unknown channel', circle('画画', 'd9'), { name: '画画', appId: '', appName: '', distId: 'd9' }],
])('names a circle %s', async (_, chosen, expected) => {
  const { chooser } = await open(() => [circle('a')])
  await settled(chooser, ['a'])
  expect(chooser.toCircle(chosen)).toEqual({ id: '画画', ...expected })
})
