/*
 * Checks the sharing sheets by what the user reads and taps, and by the events that come back.
 * `open` mounts a sheet and collects the chosen events in one list, so that an expectation covers
 * their order as well as their payload. Page changes go to a stubbed `push`, and server answers
 * come from `fakeServer`. Each test starts as a registered user with `preShare` answering false;
 * tests that need a visitor or the WeChat hint switch that themselves.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { eErrorFeedbackMainType, ePageArticleType } from '@/core/content/enums'
import { sendEvent } from '@/core/phone/statistics'
import { USER_AUTH } from '@/core/session/userAuth'
import { eShareType } from '@/core/share/enums'
import { preShare } from '@/core/share/share'
import { push } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import CommonOperate from './CommonOperate.vue'
import ExtendShare from './ExtendShare.vue'
import MoreFun from './MoreFun.vue'

// Only `push` is replaced; the other exports of the module keep their real behaviour.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))
vi.mock('@/core/phone/statistics', { spy: true })
vi.mock('@/core/share/share', { spy: true })

// Clearing the mocks forgets the calls but may keep a return value, so `preShare` is set back to
// false here. Otherwise the test that makes it true would leak into the later ones.
beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(preShare).mockReturnValue(false)
  actAs(USER_AUTH.REGISTED)
})

/** Opens a sheet whose events come in as a list. */
function open(sheet: Component, props: object, ...names: string[]) {
  const events: unknown[][] = []
  // The names are Vue listener props, hence the doubled "on": `onOnShare` hears the event
  // `onShare`, and `onClose` hears `close`. Each entry of the list is the name followed by its
  // payload.
  const listeners = names.map((name) => [name, (...payload: unknown[]) => events.push([name, ...payload])])
  return { ...showOnPage(sheet, { ...props, ...Object.fromEntries(listeners) }), events }
}

const openedPages = () => vi.mocked(push).mock.calls.map(([route]) => route)
/**
 * Compares the type alone, so other fields of the share payload may change without breaking these
 * tests.
 */
const share = (type: number) => expect.objectContaining({ type })

// `onClose` is listened to as well, because its absence after 朋友圈 is half of what is checked.
it('closes after copying the link or asking for the poster, not after a channel', () => {
  const { tap, events } = open(CommonOperate, { share: true, invite: true }, 'onOnShare', 'onClose')
  for (const name of ['朋友圈', '复制链接', '图文邀请']) tap(name)
  expect(events).toEqual([
    ['onOnShare', share(eShareType.friends)],
    ['onOnShare', share(eShareType.copyUrl)],
    ['onClose'],
    ['onOnShare', share(eShareType.poster)],
    ['onClose'],
  ])
})

// The text is that of the whole dialog, with the labels run together, so a missing, additional or
// moved item fails the row.
it.each([
  ['取消', {}],
  ['分享到复制链接取消', { share: true, hideWX: true, hideQQ: true }],
  [
    '分享到QQQQ空间复制链接图文邀请修改删除收藏取消',
    { share: true, invite: true, hideWX: true, changeShow: true, operateList: [{ name: '收藏' }] },
  ],
])('shows "%s"', (text, props) => {
  expect(open(CommonOperate, props).dialog()).toBe(text)
})

// The visitor's tap leads to the login and leaves no event, which is why the list begins with 收藏.
// A ready reason carries its `type` and `name`; typed words carry type -1 and the untrimmed text,
// here with its leading space.
it('hands a report to its screen with the reason, the own words as typed', async () => {
  fakeServer()
  const operateList = [{ name: '收藏' }, { name: '举报' }]
  const { tap, find, events } = open(CommonOperate, { operateList }, 'onOnOperate')
  actAs(USER_AUTH.VISTOR)
  tap('举报')
  expect(openedPages()).toEqual(['/pages/login/login'])
  actAs(USER_AUTH.REGISTED)
  tap('收藏')
  tap('举报')
  // The reasons appear only after a render, so the tap is repeated until it succeeds.
  await vi.waitFor(() => tap('广告或推销'))
  tap('其他')
  await vi.waitFor(() => {
    const field = find<HTMLTextAreaElement>('textarea')!
    field.value = ' 刷屏'
    field.dispatchEvent(new Event('input'))
  })
  await vi.waitFor(() => tap('完成'))
  expect(events).toEqual([
    ['onOnOperate', operateList[0]],
    ['onOnOperate', { name: '举报', reason: { type: 1, name: '广告或推销' } }],
    ['onOnOperate', { name: '举报', reason: { type: -1, reason: ' 刷屏' } }],
  ])
})

// With `preShare` answering true, 微信 still emits the share but shows the hint in the sheet.
// `close` comes only from the tap on that hint.
it('shows the way to the menu of WeChat where that is needed; a tap closes it', async () => {
  vi.mocked(preShare).mockReturnValue(true)
  const { tap, find, dialog, events } = open(CommonOperate, { share: true }, 'onOnShare', 'onClose')
  tap('微信')
  await vi.waitFor(() => expect(dialog()).toBe('点击右上角按钮，将页面分享给好友'))
  find('[aria-label=分享给好友] p')?.click()
  expect(events).toEqual([['onOnShare', share(eShareType.wechat)], ['onClose']])
})

const thread = { infoType: ePageArticleType.ThreadArticle, infoId: 't1', Uid: 'somebody' }
const own = { ...thread, Uid: 'me', isNeedModify: true }

// The sheet is opened before the user becomes a visitor, so the login check has to happen at the
// tap. 收藏 and 删除 also close the sheet, 编辑 does not, and `isModification` makes 编辑 emit another
// event.
it.each([
  ['收藏', thread, [['onOnCollect'], ['onClose']]],
  ['删除', own, [['onDeleteMew'], ['onClose']]],
  ['编辑', own, [['onModifyContent']]],
  ['编辑', { ...own, isModification: true }, [['onOnClickChangeItem']]],
])('asks the screen for "%s" once the user is registered', (name, props, expected) => {
  const names = ['onOnCollect', 'onDeleteMew', 'onModifyContent', 'onOnClickChangeItem', 'onClose']
  const { tap, events } = open(MoreFun, props, ...names)
  actAs(USER_AUTH.VISTOR)
  tap(name)
  expect([events, openedPages()]).toEqual([[], ['/pages/login/login']])
  actAs(USER_AUTH.REGISTED)
  tap(name)
  expect(events).toEqual(expected)
})

it('opens the error report of a tool page', () => {
  const props = { mainType: eErrorFeedbackMainType.tools, minorType: 3 }
  const { tap, dialog, events } = open(MoreFun, props, 'onClose')
  expect(dialog()).toBe('纠错取消')
  tap('纠错')
  expect(sendEvent).toHaveBeenCalledWith('openErrorFeedback', props)
  expect(push).toHaveBeenCalledWith('/pages/feedback/error-feedback', props)
  expect(events).toEqual([['onClose']])
})

// The second tap comes while the first report is still unanswered and must not send another. So
// the server sees two equal reports in all: the refused one, and the one repeated after the toast.
it.each([
  ['content page', MoreFun, thread],
  ['distributor', ExtendShare, { ...thread, isArticle: true, infoUid: 'somebody' }],
])('sends the report of a %s once, and stays open for another try when it is refused', async (_, sheet, props) => {
  const server = fakeServer({ reportViolation: refusal(99) })
  const { tap, events } = open(sheet, props, 'onClose')
  tap('举报')
  await vi.waitFor(() => tap('广告或推销'))
  tap('广告或推销')
  await vi.waitFor(() => expect(toastText()).toBe('操作失败，请重试'))
  expect(events).toEqual([])
  server.answer({ reportViolation: {} })
  tap('广告或推销')
  await vi.waitFor(() => expect(events).toEqual([['onClose']]))
  // `operateSubType` 1 is the type of the reason 广告或推销; `otherReason` stays empty because nothing
  // was typed.
  const data = { type: 1, id: 't1', operateType: 2, operateSubType: 1, otherReason: '' }
  expect(server.sent('reportViolation')).toEqual([data, data])
})

// The rows name what stands between the channels and 取消. Unlike in `CommonOperate`, copying the
// link emits no `close` here.
it.each([
  ['生成海报复制链接', { formGoods: true }],
  ['复制链接举报取消收藏', { isArticle: true, isCollent: true }],
  ['复制链接编辑删除', { isArticle: true, infoUid: 'me' }],
])('offers a distributor the channels and "%s"', (items, props) => {
  const { dialog, tap, events } = open(ExtendShare, props, 'onOnShare', 'onClose')
  expect(dialog()).toBe(`分享到微信朋友圈QQQQ空间${items}取消`)
  tap('复制链接')
  expect(events).toEqual([['onOnShare', expect.objectContaining({ type: eShareType.copyUrl, conpon: 0 })]])
})

// The same tap has two meanings: from the reasons it goes one step back without an event, and from
// the icons it closes the sheet.
it("leads from the reasons of a distributor's report back to the icons at a tap beside the sheet", async () => {
  fakeServer()
  const { dialog, find, tap, events } = open(ExtendShare, { ...thread, isArticle: true }, 'onClose')
  tap('举报')
  await vi.waitFor(() => expect(dialog()).toContain('广告或推销'))
  find('[role=dialog]')?.click()
  await vi.waitFor(() => expect(dialog()).toContain('分享到'))
  expect(events).toEqual([])
  find('[role=dialog]')?.click()
  expect(events).toEqual([['onClose']])
})
