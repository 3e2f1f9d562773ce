import { beforeEach, describe, expect, test, vi } from 'vitest'
import { toast } from '@/kit/overlays'
import { isInstalled, setClipboard } from '@/kit/phone/device'
import { sendNativeMessage } from '@/kit/phone/native'
import { shareWebPage } from '@/kit/phone/wechat'
import { eShareType } from './enums'
import { EasyShare, getShareList } from './share'
import { sendShareSuccess } from './shareLinks'

vi.mock('@/kit/phone/device', () => ({
  systemInfo: () => ({ platform: 'android' }),
  isDevRuntime: () => false,
  isInstalled: vi.fn(),
  setClipboard: vi.fn(),
}))
vi.mock('@/kit/phone/native', () => ({ sendNativeMessage: vi.fn() }))
vi.mock('@/kit/overlays', () => ({ toast: vi.fn() }))
vi.mock('@/kit/pages', () => ({}))
vi.mock('@/kit/phone/wechat', () => ({ shareWebPage: vi.fn() }))
vi.mock('@/core/server/client', () => ({}))
vi.mock('@/core/user/userConfig', () => ({}))
vi.mock('./shareLinks', () => ({ addShareUser: (url: string) => `${url}&by=me`, sendShareSuccess: vi.fn() }))

const { wechat, friends, qq, qZone, copyUrl, refresh } = eShareType

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(isInstalled).mockReturnValue(true)
})

function share(target: Parameters<typeof EasyShare>[0]) {
  return EasyShare(target, '标题', '摘要', 'a.png', 'https://m/a?id=1', 't1', 'u1', 'g1')
}

/** The phone's answer to the native message that was sent last */
const answer = (text: string) => vi.mocked(sendNativeMessage).mock.lastCall?.[2]?.(text)

test('the list leaves out hidden channels and may be added to', () => {
  getShareList().push({ type: refresh, name: '', icon: '' })
  expect(getShareList().map(({ type }) => type)).toEqual([wechat, friends, qq, qZone])
  expect(getShareList({ hideWX: true }).map(({ type }) => type)).toEqual([qq, qZone])
  expect(getShareList({ hideWX: true, hideQQ: true })).toEqual([])
})

test.each([
  [{}, 'https://m/a?id=1&by=me'],
  [{ skip_url_share_user_id: true }, 'https://m/a?id=1'],
  [{ short_url: 'https://s/1' }, 'https://s/1'],
  [{ short_url: 'https://s/1', copy_url_with_title: 1 as const }, '[分享] 标题 https://s/1'],
])('with %j the copied text is %s', async (options, text) => {
  await share({ type: copyUrl, ...options })
  expect(setClipboard).toHaveBeenCalledExactlyOnceWith(text)
  expect(sendShareSuccess).toHaveBeenCalledExactlyOnceWith('g1', 't1')
})

describe('WeChat', () => {
  test('gets its own title in a chat and no summary in the moments', () => {
    const map_title = { [wechat]: '聊天标题' }
    share({ type: wechat, map_title })
    share({ type: friends, map_title })
    const page = { image: 'a.png', url: 'https://m/a?id=1&by=me' }
    expect(vi.mocked(shareWebPage).mock.calls).toEqual([
      [{ scene: 'chat', title: '聊天标题', summary: '摘要', ...page }],
      [{ scene: 'moments', title: '标题', summary: '', ...page }],
    ])
    expect(sendShareSuccess).not.toHaveBeenCalled()
    answer('')
    expect(sendShareSuccess).toHaveBeenCalledOnce()
  })

  test('is asked for when it is missing', () => {
    vi.mocked(isInstalled).mockReturnValue(false)
    share({ type: wechat })
    expect(toast).toHaveBeenCalledWith({ title: '请先安装微信!' })
    expect(sendNativeMessage).not.toHaveBeenCalled()
    expect(shareWebPage).not.toHaveBeenCalled()
  })
})

test.each([
  [qq, 'qq_share'],
  [qZone, 'qzone_share'],
])('channel %d sends "%s" and reports a share that succeeded', (type, message) => {
  share({ type })
  const card = { title: '标题', url: 'https://m/a?id=1&by=me', desc: '摘要', imgurl: 'a.png' }
  expect(sendNativeMessage).toHaveBeenCalledWith(message, JSON.stringify(card), expect.any(Function))
  answer('cancelled')
  expect(sendShareSuccess).not.toHaveBeenCalled()
  answer('')
  expect(sendShareSuccess).toHaveBeenCalledOnce()
})

test('an item that is no channel does nothing', () => {
  share({ type: refresh })
  expect(sendNativeMessage).not.toHaveBeenCalled()
  expect(setClipboard).not.toHaveBeenCalled()
})
