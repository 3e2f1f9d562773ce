/*
 * Toggles the WeChat binding and compares the resulting nickname and the path that the server was
 * asked for. Grant, modal and text table are mocked, so a round runs through without a phone or a
 * user.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ref } from 'vue'
import { command } from '@/core/server/command'
import { showModal } from '@/kit/overlays'
import { isInstalled } from '@/kit/phone/device'
import { authorizeWeChat } from '@/kit/phone/wechat'
import { fakeServer } from '@/testing/fakeServer'
import { useWeChatBinding } from './weChatBinding'

vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
vi.mock('@/kit/phone/wechat')
// Each text is its own id, which is why an id is expected below where a user would read a
// sentence.
vi.mock('@/core/tables/dataMgr', () => ({ getTextById: async (id: string) => id, getParamValue: async () => 0 }))

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(authorizeWeChat).mockResolvedValue('code')
  vi.mocked(showModal).mockImplementation(({ success }) => success?.({ confirm: true, cancel: false }))
})

async function toggle(name: string, retcode: number) {
  const nickname = ref(name)
  // The nickname is in the reply even when it is refused, so the refused case also proves that the
  // body isn't taken over.
  const reply = () => ({ retcode, body: { wx_nickname: '满满当当' } })
  const arrived = fakeServer({ [command.bindWX]: reply, [command.cancelBindWX]: reply })
  await useWeChatBinding(nickname)()
  // Lets dynamic imports that the round started finish before the results are read.
  await vi.dynamicImportSettled()
  return { nickname: nickname.value, commands: arrived.map(([path]) => path) }
}

it.each([
  ['binds', '', 0, '满满当当'],
  ['binds nothing that is refused', '', 10017, ''],
  ['releases', '旧微信', 0, ''],
  ['keeps what is not released', '旧微信', 1, '旧微信'],
])('%s', async (_, before, retcode, after) => {
  const { nickname, commands } = await toggle(before, retcode)
  // An empty nickname must lead to the binding command, a filled one to the release, and nothing
  // else may be sent.
  expect([nickname, commands]).toEqual([after, [before ? command.cancelBindWX : command.bindWX]])
})

it('tells why nothing can be bound', async () => {
  await toggle('', 10017)
  // Holds for one call, so just the second attempt finds the app missing and stops before the
  // server.
  vi.mocked(isInstalled).mockReturnValueOnce(false)
  expect((await toggle('', 0)).commands).toEqual([])
  const told = vi.mocked(showModal).mock.calls.map(([{ content }]) => content)
  expect(told).toEqual(['wechat_binded_failure', '您还未安装微信客户端'])
})
