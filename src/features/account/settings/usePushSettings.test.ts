/*
 * Checks that the push settings on screen and the state sent to the server agree, from loading
 * through changes and refusals. `open` mounts the composable on a page and waits until loading has
 * ended. `sentState` then reduces the latest update to the overall status and the kinds that are
 * off, where 0 means on and 1 means off.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { areNotificationsOn, openNotificationSettings } from '@/kit/phone/device'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { usePushSettings } from './usePushSettings'

vi.mock('@/kit/phone/device', { spy: true })

const SUB_TYPES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]

async function open(answers: Answers = {}) {
  // Answers given by a test replace the defaults. The empty default for `queryPushStatus` is an
  // accepted reply without a list, as for a user who never chose.
  const server = fakeServer({ myInfo: { uid: 'me' }, queryPushStatus: {}, updatePushStatus: {}, ...answers })
  const push = useOnPage(usePushSettings)
  await vi.waitFor(() => expect(push.settings.state).not.toBe('loading'))
  return { ...push, server }
}

/** The last state that the server got: of everything, and the kinds that are off */
function sentState(server: ReturnType<typeof fakeServer>) {
  const { push_notify_status, list } = server.sent('updatePushStatus').at(-1)!
  // Each update must carry all twelve kinds in this order, not just the one that changed.
  expect(list.map(({ sub_type }) => sub_type)).toEqual(SUB_TYPES)
  return [push_notify_status, list.filter(({ status }) => status === 1).map(({ sub_type }) => sub_type)]
}

beforeEach(() => {
  actAs()
  vi.mocked(areNotificationsOn).mockReturnValue(true)
  vi.mocked(openNotificationSettings).mockResolvedValue()
})

/**
 * The saved overall status is off, yet 0 is sent back: the composable reads the list alone and
 * takes the overall status from the phone.
 */
const saved = { push_notify_status: 1, list: [{ type: 1, sub_type: 3, status: 1 }] }

it.each([
  ['has everything on for a user who never chose', {}, []],
  ['shows what the user chose, and tells the server', saved, [3]],
])('%s', async (_, body, off) => {
  const { settings, server } = await open({ queryPushStatus: body })
  // The state is sent without being awaited, so it may arrive after loading has ended.
  await vi.waitFor(() => expect(sentState(server)).toEqual([0, off]))
  expect(settings.value?.on).toHaveLength(12 - off.length)
})

it('saves each change, and takes back those that the server refuses', async () => {
  const { settings, change, server } = await open()
  await change('order')
  expect(sentState(server)).toEqual([0, [7]])
  await change('order')
  expect(sentState(server)).toEqual([0, []])

  server.answer({ updatePushStatus: refusal(1) })
  // Two changes overlap, taking the list from 12 to 11 and then 10. When both are refused, the
  // later one restores the saved 12; the earlier must not touch the list.
  await Promise.all([change('order'), change('system')])
  expect([settings.value?.on.length, toastText()]).toEqual([12, '操作失败，请重试'])
})

it('leads to the settings of a phone that refuses notifications', async () => {
  vi.mocked(areNotificationsOn).mockReturnValue(false)
  const { settings, showPush, change, server } = await open()
  await change('order')
  // No switch shows as on, while the server gets the overall status off and no kind marked off, so
  // the refusal of the phone doesn't pass for a choice of the user.
  expect([showPush.value, settings.value?.on]).toEqual([true, []])
  expect(openNotificationSettings).toHaveBeenCalledOnce()
  await vi.waitFor(() => expect(sentState(server)).toEqual([1, []]))
})

it('neither shows nor sends anything when the server does not tell', async () => {
  // An update sent after a failed query would overwrite choices that the screen doesn't know.
  const { settings, server } = await open({ queryPushStatus: refusal(500) })
  expect([settings.state, server.sent('updatePushStatus')]).toEqual(['failed', []])
})
