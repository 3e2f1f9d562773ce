import type { ChildInfo, UserProfile } from '@/core/session/records'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuthAndJump, isLogin, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { toast } from '@/kit/overlays'
import { type GivenQuery, push, type Route } from '@/kit/pages'

const { REGISTED, AUTH_PHONE } = USER_AUTH

/** The lists of works on a user's page */
export const works = { threads: 0, answers: 1, videos: 4, diaryBooks: 5 }

/** Opens a page for users from that level on; others are asked to log in. Answers whether it opened. */
function enter<To extends Route>(level: number, route: To, ...query: GivenQuery<To>): boolean {
  const isAllowed = checkUserAuthAndJump(level)
  if (isAllowed) void push(route, ...query)
  return isAllowed
}

export function goPerson() {
  if (isLogin()) enter(AUTH_PHONE, '/mine/person', { pageType: 'person' })
  else toast({ title: '跳转注册页' })
}

export const goPageBalance = () => enter(AUTH_PHONE, '/mine/gold-coin/small-change/small-change')
export const goPageCoupon = () => enter(AUTH_PHONE, '/mine/gold-coin/coupon')
export const goPageGold = () => enter(AUTH_PHONE, '/mine/gold-coin/gold-coin')

/** With the progress of the orders: 0 to pay, 2 to receive, 3 to review */
export const goPageOrder = (progress: number) => enter(AUTH_PHONE, '/mine/order/order', { id: progress })
export const goAfterSale = () => enter(AUTH_PHONE, '/packageTools/afterSale/after-sale')

export const goPageCollection = () => enter(REGISTED, '/mine/collection')
export const goPagePerson = (tab: number) => enter(AUTH_PHONE, '/mine/person', { pageType: 'publish', tabType: tab })
export const goPageFocus = () =>
  enter(REGISTED, '/mine/focus_fans', { uid: encodeURIComponent(userInfo.getUid ?? ''), isFocus: 1 })
export const goPageNotify = () => enter(REGISTED, '/mine/news-notify/news-notify')

/** A registration that follows is not credited to a tool tapped before. */
function enterTool(route: Route) {
  if (!enter(AUTH_PHONE, route)) commitTemporaryConfig('isClickTools', '')
}

export const goPageDistribution = ({ distributor }: Partial<UserProfile>) =>
  enterTool(distributor ? '/mine/distributor/distributor' : '/mine/distributor/distributor-common')

/** Not used yet. Opens the children's files as a tool. */
export const goPageChildren = () => enterTool('/packageTools/children_files/children_files')

export const goServeCenter = () => push('/mine/serve-center/serve-center')
export const goPageWallet = () => enter(AUTH_PHONE, '/mine/gold-coin/my_wallet')
export const goCreator = () => enter(AUTH_PHONE, '/mine/creator/creator')

/** A visitor has to log in first, and the login then leads on to the gift codes. */
export function goPageConversion({ gift }: Partial<UserProfile>) {
  commitTemporaryConfig('isConversion', true)
  if (enter(AUTH_PHONE, '/mine/conversion/conversion', { pcice: gift?.price ?? '' })) {
    commitTemporaryConfig('isConversion', false)
  }
}

/** A user without a child's file is led to the form for the first one. */
export function goChildFiles(childrenList?: ChildInfo[]) {
  if (childrenList?.length === 0) enter(REGISTED, '/packageTools/children_files/edit_file', { origin: true })
  else enter(REGISTED, '/packageTools/children_files/children_files')
}

export const goPageHelpFeedback = () => push('/mine/help-feedback/help-feedback')
export const goPageSetting = () => push('/mine/setting')
