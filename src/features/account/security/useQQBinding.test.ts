/*
 * Takes the QQ binding through binding, releasing and two failures, with the phone's grant and the
 * modal mocked and the server scripted. The `nickname` ref is both the state that picks the
 * direction and the result that is checked.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ref } from 'vue'
import { showModal } from '@/kit/overlays'
import { isInstalled, systemInfo } from '@/kit/phone/device'
import { authorizeQQ } from '@/kit/phone/qq'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useQQBinding } from './useQQBinding'

vi.mock('@/kit/phone/device', { spy: true })
vi.mock('@/kit/phone/qq')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages')

const account = { open_id: 'id', access_token: 'proof' }

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(authorizeQQ).mockResolvedValue(account)
  // Confirms each modal as soon as it opens, so a release goes on without a user.
  vi.mocked(showModal).mockImplementation(({ success }) => {
    success?.({ confirm: true, cancel: false })
    return () => {}
  })
})

const told = () => vi.mocked(showModal).mock.calls.map(([{ content }]) => content)

it('binds the account of the phone, and releases it with another grant', async () => {
  const nickname = ref('')
  const { arrived } = fakeServer({ bindQQ: { qq_nickname: '满满' }, cancelBindQQ: {} })
  const onQQBindChange = useQQBinding(nickname)
  await onQQBindChange()
  expect(nickname.value).toBe('满满')
  await onQQBindChange()
  // The release runs on from the modal's callback, which `onQQBindChange` doesn't await, so its
  // end has to be waited for.
  await vi.waitFor(() => expect(nickname.value).toBe(''))
  expect(arrived.map(({ name, data }) => [name, data])).toEqual([
    ['bindQQ', account],
    ['cancelBindQQ', account],
  ])
  expect(told()).toEqual(['确定解除绑定QQ账号？'])
})

it('tells why nothing is bound', async () => {
  const nickname = ref('')
  fakeServer({ bindQQ: refusal(10017) })
  await useQQBinding(nickname)()
  // The first attempt reaches the server and is refused. This one poses as an iPhone without QQ,
  // and stops before any grant.
  vi.mocked(systemInfo).mockReturnValueOnce({ ...systemInfo(), platform: 'ios' })
  vi.mocked(isInstalled).mockReturnValueOnce(false)
  await useQQBinding(nickname)()
  expect(told()).toEqual(['这个QQ已绑定其他账号，请先在原账号解绑', '您还未安装QQ客户端'])
  expect(nickname.value).toBe('')
})
