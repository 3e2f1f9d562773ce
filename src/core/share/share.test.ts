/*
 * Runs the share channels against a mocked phone and a fake server, and checks what reaches the
 * clipboard, the native side, WeChat and the share record. The phone object sets platform and
 * browser, and is put back before each test. A test shares through share(), plays the native
 * callback with answer() where a channel waits for one, and then reads the reports with
 * reported().
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { isInstalled, setClipboard } from '@/kit/phone/device'
import { sendNativeMessage } from '@/kit/phone/native'
import { shareWebPage } from '@/kit/phone/wechat'
import { fakeServer } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { eShareType } from './enums'
import { EasyShare, getShareList, preShare } from './share'

/**
 * The mocked systemInfo is called as soon as userInfo.ts loads, so this object has to exist before
 * the imports run.
 */
const phone = vi.hoisted(() => ({ platform: 'android', browser: '' }))
vi.mock('@/kit/phone/device', () => ({
  systemInfo: () => phone,
  userAgent: () => phone.browser,
  isDevRuntime: () => false,
  isInstalled: vi.fn(),
  setClipboard: vi.fn(),
}))
vi.mock('@/kit/phone/native', () => ({ sendNativeMessage: vi.fn() }))
vi.mock('@/kit/phone/wechat', () => ({ shareWebPage: vi.fn() }))

const { wechat, friends, qq, qZone, copyUrl, refresh } = eShareType

let server: ReturnType<typeof fakeServer>

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  actAs()
  // Changed in place, because the mocks read this very object.
  Object.assign(phone, { platform: 'android', browser: '' })
  server = fakeServer({ cmdMarketShareRecord: {} })
  // clearAllMocks forgets the calls but keeps return values, so a false set by an earlier test has
  // to be overwritten here.
  vi.mocked(isInstalled).mockReturnValue(true)
})

/**
 * The goods id g1 is what makes a success reportable; t1 is the page, and EasyShare ignores u1.
 */
function share(target: Parameters<typeof EasyShare>[0]) {
  return EasyShare(target, '标题', '摘要', 'a.png', 'https://m/a?id=1', 't1', 'u1', 'g1')
}

/** The shares that the server has been told of */
async function reported() {
  // No time passes, but pending promises get to run, so a report just begun can reach the server.
  await vi.advanceTimersByTimeAsync(0)
  return server.sent('cmdMarketShareRecord')
}

/** The phone's answer to the native message that was sent last */
const answer = (text: string) => vi.mocked(sendNativeMessage).mock.lastCall?.[2]?.(text)

// The pushed entry must not turn up in the next call, which holds because each call builds new
// arrays.
test('the list leaves out hidden channels and may be added to', () => {
  getShareList().push({ type: refresh, name: '', icon: '' })
  expect(getShareList().map(({ type }) => type)).toEqual([wechat, friends, qq, qZone])
  expect(getShareList({ hideWX: true }).map(({ type }) => type)).toEqual([qq, qZone])
  expect(getShareList({ hideWX: true, hideQQ: true })).toEqual([])
})

// A short address replaces the marked link and gets no sharer added. The title goes in front of
// whichever of the two was chosen.
test.each([
  [{}, 'https://m/a?id=1&url_share_user_id=me'],
  [{ skip_url_share_user_id: true }, 'https://m/a?id=1'],
  [{ short_url: 'https://s/1' }, 'https://s/1'],
  [{ short_url: 'https://s/1', copy_url_with_title: 1 as const }, '[分享] 标题 https://s/1'],
])('with %j the copied text is %s', async (options, text) => {
  await share({ type: copyUrl, ...options })
  expect(setClipboard).toHaveBeenCalledExactlyOnceWith(text)
  expect(await reported()).toMatchObject([{ item_id: 'g1', page_id: 't1' }])
})

describe('WeChat', () => {
  test('gets its own title in a chat and no summary in the moments', async () => {
    // Only the chat has an entry, so the moments fall back to the general title.
    const map_title = { [wechat]: '聊天标题' }
    share({ type: wechat, map_title })
    share({ type: friends, map_title })
    const page = { image: 'a.png', url: 'https://m/a?id=1&url_share_user_id=me' }
    expect(vi.mocked(shareWebPage).mock.calls).toEqual([
      [{ scene: 'chat', title: '聊天标题', summary: '摘要', ...page }],
      [{ scene: 'moments', title: '标题', summary: '', ...page }],
    ])
    // Opening WeChat is not yet a success; the report waits for the native callback.
    expect(await reported()).toEqual([])
    // This reaches the handler of the second share alone, hence one report for two shares.
    answer('')
    expect(await reported()).toHaveLength(1)
  })

  test('is asked for when it is missing', () => {
    vi.mocked(isInstalled).mockReturnValue(false)
    share({ type: wechat })
    expect(toastText()).toBe('请先安装微信!')
    expect(sendNativeMessage).not.toHaveBeenCalled()
    expect(shareWebPage).not.toHaveBeenCalled()
  })
})

test.each([
  [qq, 'qq_share'],
  [qZone, 'qzone_share'],
])('channel %d sends "%s" and reports a share that succeeded', async (type, message) => {
  share({ type })
  const card = { title: '标题', url: 'https://m/a?id=1&url_share_user_id=me', desc: '摘要', imgurl: 'a.png' }
  expect(sendNativeMessage).toHaveBeenCalledWith(message, JSON.stringify(card), expect.any(Function))
  // Any text but the empty one counts as an error, so nothing is reported.
  answer('cancelled')
  expect(await reported()).toEqual([])
  answer('')
  expect(await reported()).toHaveLength(1)
})

// This type has no case in the switch of EasyShare, which ends without an effect.
test('an item that is no channel does nothing', () => {
  share({ type: refresh })
  expect(sendNativeMessage).not.toHaveBeenCalled()
  expect(setClipboard).not.toHaveBeenCalled()
})

// The guide needs the web platform, the browser of WeChat and a type listed in APPS, all at once.
// Copying a link is not listed, so the fifth value is false even in the first row.
test.each([
  ['web', 'MicroMessenger', [true, true, true, true, false]],
  ['web', 'Safari', [false, false, false, false, false]],
  ['ios', 'MicroMessenger', [false, false, false, false, false]],
])('on %s in %s the channels and the link need the guide: %j', (platform, browser, expected) => {
  Object.assign(phone, { platform, browser })
  expect([wechat, friends, qq, qZone, copyUrl].map((type) => preShare({ type }))).toEqual(expected)
})

test.each([
  [wechat, '微信'],
  [friends, '微信'],
  [qq, 'QQ'],
  [qZone, 'QQ'],
])('in another browser channel %d copies the link for %s', async (type, app) => {
  Object.assign(phone, { platform: 'web', browser: 'Safari' })
  // A missing app makes no difference here: the link is copied before a channel would ask whether
  // it is installed.
  vi.mocked(isInstalled).mockReturnValue(false)
  await share({ type })
  expect(setClipboard).toHaveBeenCalledExactlyOnceWith('https://m/a?id=1&url_share_user_id=me')
  expect(toastText()).toBe(`链接已复制，请到${app}中粘贴发送`)
  expect(await reported()).toHaveLength(1)
})

test('inside WeChat a channel is left to the guide, without a call to install anything', async () => {
  Object.assign(phone, { platform: 'web', browser: 'MicroMessenger' })
  vi.mocked(isInstalled).mockReturnValue(false)
  await share({ type: wechat })
  await share({ type: qq })
  expect(toastText()).toBe('')
})
