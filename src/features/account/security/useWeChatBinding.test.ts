/*
 * Toggles the WeChat binding from a given nickname and compares the nickname and the commands that
 * result. `toggle` does a whole round: it scripts the server, runs the composable and lets pending
 * imports finish. The modal confirms itself, so a release needs no further step.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ref } from 'vue'
import { showModal, toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { isInstalled, systemInfo } from '@/kit/phone/device'
import { authorizeWeChat } from '@/kit/phone/wechat'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useWeChatBinding } from './useWeChatBinding'

vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')
vi.mock('@/kit/phone/wechat')

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(authorizeWeChat).mockResolvedValue('code')
  vi.mocked(showModal).mockImplementation(({ success }) => {
    success?.({ confirm: true, cancel: false })
    return () => {}
  })
})

async function toggle(name: string, retcode: number) {
  const nickname = ref(name)
  // A `retcode` of 0 stands for acceptance here; another one refuses whichever of the two commands
  // is sent.
  const reply = retcode ? refusal(retcode) : undefined
  const { arrived } = fakeServer({ bindWX: reply ?? { wx_nickname: '满满当当' }, cancelBindWX: reply ?? {} })
  await useWeChatBinding(nickname)()
  // Texts and follow-up steps may hang on dynamic imports, so these settle before the nickname is
  // read.
  await vi.dynamicImportSettled()
  return { nickname: nickname.value, commands: arrived.map(({ name }) => name) }
}

// The nickname before decides the command, and a refusal must leave that nickname untouched in
// both directions.
it.each([
  ['binds', '', 0, '满满当当'],
  ['binds nothing that is refused', '', 10017, ''],
  ['releases', '旧微信', 0, ''],
  ['keeps what is not released', '旧微信', 1, '旧微信'],
])('%s', async (_, before, retcode, after) => {
  const { nickname, commands } = await toggle(before, retcode)
  expect([nickname, commands]).toEqual([after, [before ? 'cancelBindWX' : 'bindWX']])
})

// An empty name tries to bind and a filled one to release; both must end in the same general
// toast, shown once.
it.each(['', '旧微信'])('tells of a refusal without a text when the nickname is "%s"', async (name) => {
  await toggle(name, 1)
  expect(toast).toHaveBeenCalledExactlyOnceWith({ title: '操作失败，请重试' })
})

it('leads to the official account in the web edition', async () => {
  // The real `systemInfo()` is read before the override is set, so the override is still there for
  // the composable's first read.
  vi.mocked(systemInfo).mockReturnValueOnce({ ...systemInfo(), platform: 'web' })
  expect((await toggle('', 0)).commands).toEqual([])
  expect(push).toHaveBeenCalledExactlyOnceWith('/mine/attention/attentionH5', { type: 1 })
})

it('tells why nothing can be bound', async () => {
  await toggle('', 10017)
  vi.mocked(isInstalled).mockReturnValueOnce(false)
  // Without the app the attempt ends before the grant, hence no command. The first text below
  // stems from the refusal above, the second from this attempt.
  expect((await toggle('', 0)).commands).toEqual([])
  const told = vi.mocked(showModal).mock.calls.map(([{ content }]) => content)
  expect(told).toEqual(['这个微信已绑定其他账号，请先在原账号解绑', '您还未安装微信客户端'])
})
