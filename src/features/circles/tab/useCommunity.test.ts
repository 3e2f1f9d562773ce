/*
 * Drives useCommunity() through show() and hide() and watches both its state and the order in
 * which commands reach the fake server. Each test starts from sound answers and overrides single
 * ones, to fail a command or hold it back. What a later show() asks for depends on what the
 * earlier one managed to load.
 */
import { expect, test, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { type Answers, fakeServer, offline, pending } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { useCommunity } from './useCommunity'

const SOUND: Answers = {
  cmdQueryChannel: { channel_list: [{ _id: 'trips', title: '周末' }] },
  cmdGetSubjectSetList: { list: [] },
  cmdQueryCircle1: { circle_list: [{ _id: 'c1', title: '露营', dist_id: 'trips' }] },
  cmdQueryMyCircle: { circle_list: [] },
  myInfo: { enter_community: 1 },
  cmdRecommendCircle: { recommend_list: [{ _id: 'c1', title: '露营' }] },
  cmdEnterCommunity: {},
}
const CONTENT = ['cmdQueryChannel', 'cmdGetSubjectSetList', 'cmdQueryCircle1']
/**
 * Asked for anew at each show of a signed-in user, and before the channels, because show() awaits
 * them first.
 */
const OWN = ['cmdQueryMyCircle', 'myInfo']

function open(answers: Answers = {}, level: number = USER_AUTH.REGISTED) {
  actAs(level)
  const server = fakeServer({ ...SOUND, ...answers })
  return { server, community: useCommunity(), asked: () => server.arrived.map(({ name }) => name) }
}

test.each([
  ['a visitor', USER_AUTH.VISTOR, CONTENT],
  ['a user', USER_AUTH.REGISTED, [...OWN, ...CONTENT, ...OWN]],
])('two shows for %s load the channels once', async (_, level, commands) => {
  const { community, asked } = open({}, level)
  await community.show()
  await community.show()
  expect(asked()).toEqual(commands)
  expect(community).toMatchObject({ isDecided: true, recommendList: undefined })
})

// Without channels or sets there is no value at all; without circles there is one whose isComplete
// is false. Either makes loadMissing() refresh again.
test.each(CONTENT)('the next show makes up for a failed %s', async (command) => {
  const { server, community } = open({ [command]: offline })
  await community.show()
  expect(community.channels.value?.isComplete).toBeFalsy()

  server.answer(SOUND)
  await community.show()
  expect(community.channels.value?.sections).toMatchObject([{ groups: [{ circles: [{ name: '露营' }] }] }])
})

test('the first visit is not used up on a tab that was left, and ends when the chooser was seen', async () => {
  const profile = pending<{ enter_community: number }>()
  const { server, community, asked } = open({ myInfo: profile.answer })
  const shown = community.show()
  // The profile is asked for only after the user's own circles have come, so hide() must wait for
  // this to hit the open request.
  await vi.waitFor(() => expect(asked()).toContain('myInfo'))
  // Raises latestVisit, so the held show() returns before it sets the list or sends
  // cmdEnterCommunity.
  community.hide()
  profile.resolve({ enter_community: 0 })
  await shown
  expect(community.recommendList).toBeUndefined()

  await community.show()
  expect(community.recommendList).toMatchObject([{ id: 'c1' }])
  await vi.waitFor(() => expect(asked()).toContain('cmdEnterCommunity'))
  // One in all: the visit that was left has sent nothing.
  expect(server.sent('cmdEnterCommunity')).toHaveLength(1)
  community.hide()
  expect(community).toMatchObject({ isDecided: true, recommendList: undefined })
})
