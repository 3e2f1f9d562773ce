import { checkRsp, type ServerReply, tellRefusal } from '@/core/client/requests'
import { openPerson } from '@/core/content/people/authors'
import { errorCode } from '@/core/server/errorCode'
import { userInfo } from '@/core/session/userInfo'
import { getParamValue, getTextById } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import type { TextId } from '@/core/tables/textIds'
import { editBackUrl } from '@/core/use/pageStack'
import { toast } from '@/kit/overlays'
import type { Link } from '@/kit/pages'

/** The page that takes the place of the one with the draft, '' for the page below it, or how far below it lies */
export type NextPage = Link | '' | number

/** What came of publishing. */
export interface Outcome {
  isPublished: boolean
  /** Missing when the page stays, so that the user can mend the text */
  nextPage?: NextPage
}

export const STAY: Outcome = { isPublished: false }

/** The server has the item. */
export function published(message: string | Promise<string>, nextPage: NextPage = ''): Outcome {
  toastLater(message)
  return { isPublished: true, nextPage }
}

/** What the answer to an edit means: the page that opened it comes back. */
export async function saved(reply: ServerReply): Promise<Outcome> {
  return checkRsp(reply) ? published(getTextById('edit_successful'), editBackUrl()) : refused(reply.retcode)
}

/** Shows the message when the next page is there. */
export function toastLater(message: string | Promise<string>) {
  setTimeout(async () => toast({ title: await message }), 500)
}

/** A new item may stand on its author's page already, and a question's bounty may have been taken. */
export const lostReply = {
  title: '内容可能已发布',
  advice: '请先查看我的主页，避免重复发布。',
  confirmText: '查看主页',
  open: () => openPerson(userInfo.getUid),
}

/** Something is missing or too much. */
export function incomplete(message: string): Outcome {
  toast({ title: message })
  return STAY
}

const reasons: Partial<Record<number, TextId>> = {
  [errorCode.ERR_THREAD_INSERT_INFO_NOT_SALE]: 'bu_neng_fa_tie',
  [errorCode.ERR_HAVE_APP_REVIEWS]: 'have_commented_on_the_app',
  [errorCode.ERR_WEIXIN_CONTENT_SECURITY]: 'common_inappropriate',
}

/** The server refused the item: the user learns why and keeps the text. */
export async function refused(code: number): Promise<Outcome> {
  await tellRefusal(code, await reasonFor(code))
  return STAY
}

/** What publishing has to say about a code; the others have the messages of the whole app. */
async function reasonFor(code: number) {
  if (code === errorCode.ERR_THREAD_TITLE_LEN_LIMIT) {
    return askForLongerTitle(await getParamValue(ParamEnum.TITLE_MIN_LENGTH))
  }
  // Also after a reload that came while the answer was on its way
  if (code === errorCode.ERR_ANSWER_LIMIT) return '您已经回答过这个问题了'
  const reason = reasons[code]
  return reason && getTextById(reason)
}

export const askForLongerTitle = (shortest: number) => `标题至少${shortest}个字，请丰富标题`
