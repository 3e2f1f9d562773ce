import { print } from '@/core/base/logger'
import { errorCode, isSessionLost } from '@/core/server/errorCode'
import { checkUserAuthAndJump, isLoginShown, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { getParamValue, getTextById } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import type { TextId } from '@/core/tables/textIds'
import { toast } from '@/kit/overlays'
import { back, relaunch, topRoute } from '@/kit/pages'
import { loginOut } from './signInAndOut'

const messages: Partial<Record<number, string>> = {
  [errorCode.ERR_WRONG_VERIFY_CODE]: '验证码不正确，请重新输入',
  [errorCode.ERR_INVALID_VERFIY_CODE]: '验证码不正确，请重新输入',
  [errorCode.ERR_PHONE_REPEAT]: '该手机号已经绑定了其他账号，绑定失败！',
  [errorCode.ERR_PASSWORD_FORMAT]: '您的密码格式不正确，请重新输入',
  [errorCode.ERR_VERIFY_CODE_EXPIRED]: '验证码已过期，请重新发送',
  [errorCode.ERR_VERIFY_CODE_WAITING]: '验证码发送太频繁 请稍后再发',
}

const toastMessages: typeof messages = {
  ...messages,
  [errorCode.ERR_NOT_FOUND_USER]: '用户不存在，请先注册',
  [errorCode.ERR_SHOP_COUPON_TIME_LIMIT]: '优惠券时间限制',
  [errorCode.ERR_SHOP_COUPON_MONEY_LIMIT]: '优惠券使用门槛限制',
  [errorCode.ERR_SHOP_COUPON_IS_INVALID]: '优惠券无效了',
  [errorCode.ERR_CART_ITEM_COUNT_LIMIT]: '该商品已达到购买上限',
  [errorCode.ERR_RECEIVE_ACTIVITY]: '领取过活动',
  [errorCode.ERR_BALANCE_NOT_ENOUGH]: '余额不足，请重新确认金额',
}

const toastTexts: Partial<Record<number, TextId>> = {
  [errorCode.ERR_COMMENT_NOT_EXIST]: 'common_deleted',
  [errorCode.ERR_TARGET_DELETED]: 'common_deleted',
  [errorCode.ERR_ASK_NOT_EXIST]: 'common_deleted',
  [errorCode.ERR_REPLY_NO_EXISTENT]: 'common_deleted',
  [errorCode.ERR_ANSWER_ID_NOT_EXIST]: 'common_deleted',
  [errorCode.ERR_DIARY_BOOK_NOT_EXIST]: 'common_deleted',
  [errorCode.ERR_SMS_ALI_ERROR]: 'text_verification_limit',
  [errorCode.ERR_ITEM_NOT_EXIST]: 'goods_disappear',
  [errorCode.ERR_ITEM_BEEN_REMOVE]: 'goods_down',
  [errorCode.ERR_SHOP_ITEM_NO_LONGER_AVAILABLE]: 'goods_sold_out',
  [errorCode.ERR_INSUFFICIENT_STOCK]: 'goods_sold_out',
  [errorCode.ERR_TATOL_MONEY_INCONFORMITY]: 'goods_price_not_right',
  [errorCode.ERR_CREATED_ORDER]: 'create_order_file',
  [errorCode.ERR_COURSE_NOT_EXIST]: 'course_disappear',
  [errorCode.ERR_COURSE_PHONE]: 'phone_number_notright',
  [errorCode.ERR_ORDER_PAY_OVERTIME]: 'order_timeout_try_again',
  [errorCode.ERR_USER_FORBID]: 'banned_processing',
  [errorCode.ERR_USER_FORZEN]: 'titles_processing_02',
}

/** Tells the user why a command failed, and leaves a page or an account that can't go on. */
export async function showRetcodeToast(code: number, sentToken: string) {
  const textId = toastTexts[code]
  const title = textId ? await getTextById(textId) : toastMessages[code]
  if (title) toast({ title })

  if (code === errorCode.ERR_MSG_USER_FROZEN) void leaveFrozenAccount(sentToken)
  if (code === errorCode.ERR_DIARY_BOOK_NOT_EXIST) goBackAfter(500)
  if (code === errorCode.ERR_NOT_APPLY_CASH) blockAndGoBack('没有可申请的结算')
  if (code === errorCode.ERR_HAD_APPLY_CASH) blockAndGoBack('您已经申请过了')
}

function blockAndGoBack(title: string) {
  toast({ title, duration: 2000, mask: true })
  goBackAfter(2000)
}

/** Stays when the user has left the page meanwhile. */
function goBackAfter(delay: number) {
  const route = topRoute()
  setTimeout(() => {
    if (topRoute() === route) back()
  }, delay)
}

let isLeaving = false

/** Commands that wait in the queue get the same answer: the first one ends the session, once. */
async function leaveFrozenAccount(sentToken: string) {
  if (isLeaving || sentToken !== userInfo.getToken) return
  isLeaving = true
  await loginOut().finally(() => {
    isLeaving = false
  })
  if (isLoginShown()) return
  await relaunch('/pages/login/login', { isFromRetCode: 1 })
  toast({ title: await getTextById('titles_processing_01') })
}

let threadContentLimit = 0

const errorMessages: typeof messages = {
  ...messages,
  [errorCode.ERR_NOT_FOUND_USER]: '没有找到对应的用户',
  [errorCode.ERR_SIGN_CONTRACT_REZ_WRONG_VERIFY_CODE]: '验证码错误',
}

/** The message for a code, or '' */
export function getErrorString(code: number): string {
  if (code === errorCode.ERR_THREAD_CONTENT_LEN_LIMIT) return `主题帖内容最多${threadContentLimit}个字`
  const message = errorMessages[code]
  if (!message) print(`错误号:${code}`)
  return message ?? ''
}

/** Shows the message for a code and then, in its place, the text with the given id. */
export async function alertErrorString(code: number, textId?: TextId) {
  threadContentLimit = await getParamValue(ParamEnum.THREAD_TEXT_MAX_LENGTH)
  const title = getErrorString(code)
  if (title) toast({ title })
  if (textId) toast({ title: await getTextById(textId) })
}

const PLAIN_REFUSAL = '操作失败，请重试'
const BLOCKED_ACCOUNTS: number[] = [errorCode.ERR_MSG_USER_FROZEN, errorCode.ERR_USER_FORBID, errorCode.ERR_USER_FORZEN]

/** Whether a refusal is about the user's session or account, and so says nothing of what was sent. */
export const isAccountFault = (code: number) =>
  isSessionLost(code) || code === errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW || BLOCKED_ACCOUNTS.includes(code)

/** Follows a refusal of what a screen reads. A fault of the account is told by what the user does next. */
export function tellUnread(code: number) {
  if (!isAccountFault(code) && !toastTexts[code] && !toastMessages[code]) toast({ title: '加载失败，请重试' })
}

export const tellLostSession = () => toast({ title: '登录已失效，请重新登录' })

/**
 * Follows a refusal of something that the user sent, so that none passes in silence. A screen's own message blames what
 * was sent, so it is not shown where the fault lies with the account.
 */
export async function tellRefusal(code: number, ownMessage?: string) {
  if (isSessionLost(code)) return tellLostSession()
  if (code === errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW) return leadToLogin()
  if (BLOCKED_ACCOUNTS.includes(code)) return
  if (ownMessage) return toast({ title: ownMessage })
  if (toastTexts[code] || toastMessages[code]) return
  threadContentLimit = await getParamValue(ParamEnum.THREAD_TEXT_MAX_LENGTH)
  toast({ title: getErrorString(code) || PLAIN_REFUSAL })
}

/** A user who is on the login screen already, or whom no login would help, gets a message instead. */
function leadToLogin() {
  if (isLoginShown() || checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) toast({ title: PLAIN_REFUSAL })
}
