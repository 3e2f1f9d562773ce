/*
 * Checks that the push switches, the phone's permission and the state sent to the server agree. A
 * test loads the settings, may flip a switch, and reads the last update that arrived through
 * sentState(). Updates are sent without being awaited, so that reading is retried with vi.waitFor.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { command } from '@/core/server/command'
import { areNotificationsOn, openNotificationSettings } from '@/kit/phone/device'
import { fakeServer } from '@/testing/fakeServer'
import { usePushSettings } from './pushSettings'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
// With spy the module keeps its real functions, yet their calls are recorded and the two below can
// be given answers.
vi.mock('@/kit/phone/device', { spy: true })

const SUB_TYPES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]

/** The last state that the server got: of everything, and the kinds that are off */
function sentState(arrived: ReturnType<typeof fakeServer>) {
  // load() sends an update too, so the last one counts. If none has arrived, data is undefined and
  // taking it apart throws, which makes vi.waitFor try again.
  const [, , data] = arrived.findLast(([path]) => path === command.updatePushStatus) ?? []
  const { push_notify_status, list } = data as {
    push_notify_status: number
    list: { sub_type: number; status: number }[]
  }
  // An update has to carry all twelve kinds, in this order, and not just the changed one.
  expect(list.map(({ sub_type }) => sub_type)).toEqual(SUB_TYPES)
  return [push_notify_status, list.filter(({ status }) => status === 1).map(({ sub_type }) => sub_type)]
}

beforeEach(() => {
  vi.mocked(areNotificationsOn).mockReturnValue(true)
  vi.mocked(openNotificationSettings).mockResolvedValue()
})

/**
 * Status 1 means off, so sub_type 3 is the one switch that is missing from isOn: 12 - 1 = 11.
 */
const saved = { push_notify_status: 1, list: [{ type: 1, sub_type: 3, status: 1 }] }

it.each([
  ['has everything on for a user who never chose', {}, []],
  ['shows what the user chose, and tells the server', saved, [3]],
])('%s', async (_, body, off) => {
  // The empty body has no list at all, which counts as everything on.
  const arrived = fakeServer({ [command.queryPushStatus]: () => ({ retcode: 0, body }) })
  const { isOn, load } = usePushSettings()
  await load()
  await vi.waitFor(() => expect(sentState(arrived)).toEqual([0, off]))
  expect(isOn.size).toBe(12 - off.length)
})

it('saves each change', async () => {
  const arrived = fakeServer({})
  const { change, load } = usePushSettings()
  await load()
  // The first change takes out order, which is sub_type 7; the second puts it back.
  change('order')
  await vi.waitFor(() => expect(sentState(arrived)).toEqual([0, [7]]))
  change('order')
  await vi.waitFor(() => expect(sentState(arrived)).toEqual([0, []]))
})

it('leads to the settings of a phone that refuses notifications', async () => {
  vi.mocked(areNotificationsOn).mockReturnValue(false)
  const arrived = fakeServer({})
  const { isOn, showPush, change, load } = usePushSettings()
  await load()
  change('order')
  // No switch shows as on, although the update below reports none as off: while the phone refuses,
  // the kinds are sent as on.
  expect([showPush.value, isOn.size]).toEqual([true, 0])
  expect(openNotificationSettings).toHaveBeenCalledOnce()
  await vi.waitFor(() => expect(sentState(arrived)).toEqual([1, []]))
})

it('neither shows nor sends anything when the server does not tell', async () => {
  const arrived = fakeServer({ [command.queryPushStatus]: () => ({ retcode: 500 }) })
  const { state, load } = usePushSettings()
  await load()
  expect(state.value).toBe('failed')
  // The load must stop before its update, or the empty set would overwrite the user's choices on
  // the server.
  expect(arrived.map(([path]) => path)).toEqual([command.queryPushStatus])
})
