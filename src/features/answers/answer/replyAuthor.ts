import { shownAuthor } from '@/core/content/people/authors'
import type { AnswerReplyInfo } from '../records'

/** The author of a reply as screens show them */
export const replyAuthor = ({ uid, user_name, icon, children, anonymity }: AnswerReplyInfo) =>
  shownAuthor({ author_info: { uid, name: user_name, portrait: icon, badge: '', fans_num: 0, children }, anonymity })
