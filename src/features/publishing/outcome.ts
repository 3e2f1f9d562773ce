import { editBackUrl } from '@/core/app/pageStack'
import { checkRsp, type ServerReply } from '@/core/server/client'
import { errorCode } from '@/core/server/errorCode'
import { alertErrorString } from '@/core/server/errorText'
import { getParamValue, getTextById } from '@/core/tables/dataMgr'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/user/userConfig'
import { toast } from '@/kit/overlays'

/** What came of publishing. */
export interface Outcome {
  isPublished: boolean
  /** The page that takes the editor's place, '' for the page below it; missing when the user can mend the text */
  nextPage?: string
}

export const STAY: Outcome = { isPublished: false }

/** The server has the item. */
export function published(message: string | Promise<string>, nextPage = ''): Outcome {
  toastLater(message)
  return { isPublished: true, nextPage }
}

/** What the answer to an edit means: the page that opened it comes back. */
export function saved(reply: ServerReply): Outcome {
  return checkRsp(reply) ? published(getTextById('edit_successful'), editBackUrl()) : refused(reply.retcode)
}

/** Shows the message when the next page is there. */
export function toastLater(message: string | Promise<string>) {
  setTimeout(async () => toast({ title: await message }), 500)
}

/** Something is missing or too much. */
export function incomplete(message: string): Outcome {
  toast({ title: message })
  return STAY
}

/** Ids of texts for refusals that no one else explains; '' where the code has a message of its own */
const reasons: Partial<Record<number, string>> = {
  [errorCode.ERR_THREAD_CONTENT_LEN_LIMIT]: '',
  [errorCode.ERR_THREAD_INSERT_INFO_NOT_SALE]: 'bu_neng_fa_tie',
  [errorCode.ERR_HAVE_APP_REVIEWS]: 'have_commented_on_the_app',
  [errorCode.ERR_WEIXIN_CONTENT_SECURITY]: 'common_inappropriate',
}

const SHORTEST_TITLE = 2109

/** The server refused the item: the user learns why and keeps the text. */
export function refused(code: number): Outcome {
  const reason = reasons[code]
  if (reason !== undefined) void alertErrorString(code, reason)
  if (code === errorCode.ERR_THREAD_TITLE_LEN_LIMIT) void askForLongerTitle()
  if (code === errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW) checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)
  return STAY
}

async function askForLongerTitle() {
  toast({ title: `标题至少${await getParamValue(SHORTEST_TITLE)}个字，请丰富标题` })
}
