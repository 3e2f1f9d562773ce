/*
 * Opens the page that a stored push message is about. pushUrl checks the message, picks an opener
 * by sub_type, clears the storage and hands over the ids as strings. Messages about a followed
 * user's post take a second step through a table keyed by the kind of post.
 */
import { userInfo } from '@/core/session/userInfo'
import { eNewsType } from '@/core/user/enums'
import { listOf, number, optional, shaped, textOrNumber } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { push } from '@/kit/pages'
import { push_notify_info_type as kind, pushContentDetail as post } from './enums'

type Ids = string[]
type Openers = Record<number, (ids: Ids) => unknown>

/**
 * A stored value of another shape counts as no message, so the openers can rely on a numeric
 * sub_type and a flat list of ids.
 */
const isPayload = shaped({ sub_type: number, list: optional(listOf(textOrNumber)) })

/**
 * Returns an opener and doesn't push yet; the ids of the message are ignored.
 */
const newsBox = (tabType: number) => () => push('/mine/news-notify/news_box', { tabType })
const orderDetail = ([orderId = '']: Ids) => push('/mine/order/order-detail/order-detail', { orderId })
const answerDetail = ([questionId = '', answerId = '']: Ids) =>
  push('/community/faqs/answer-detail/answer-detail', { questionId, answerId })

const postOpeners: Openers = {
  [post.thread]: ([id = '']) => push('/pages/index/news/news', { id }),
  [post.video]: ([id = '']) => push('/community/video/video-details', { id }),
  [post.diary_book]: ([book_id = '']) => push('/community/diary-detail/diary-detail', { book_id }),
  [post.diary]: ([bid = '', id = '']) => push('/pages/index/news/news', { bid, id, form: 'diary' }),
  [post.question]: ([questionId = '']) => push('/community/faqs/question-detail/question-detail', { questionId }),
  [post.answer]: answerDetail,
}

const openers: Openers = {
  [kind.new_fans]: () => push('/mine/focus_fans', { uid: encodeURIComponent(userInfo.getUid ?? ''), isFocus: 0 }),
  [kind.like]: newsBox(eNewsType.newLikes),
  [kind.collect]: newsBox(eNewsType.collection),
  [kind.commented]: newsBox(eNewsType.newReply),
  [kind.invite_answer]: newsBox(eNewsType.inviteAnswer),
  [kind.new_answer]: answerDetail,
  // The first entry is the kind of post and the rest are its ids: ['4', 'b1', 'd1'] opens the
  // diary with bid b1 and id d1. An unknown kind opens nothing.
  [kind.focus_user_post]: ([type, ...ids]) => postOpeners[Number(type)]?.(ids),
  [kind.order_fahuo]: orderDetail,
  [kind.order_qianshou]: orderDetail,
  [kind.order_tuikuan]: orderDetail,
  [kind.push_kefu]: () => push('/mall-sub-pack/customer-service/customer-service'),
  [kind.push_income]: newsBox(eNewsType.earnings),
  [kind.push_income_in]: newsBox(eNewsType.earnings),
  [kind.push_fenxiao]: newsBox(eNewsType.distribution),
  [kind.push_system]: newsBox(eNewsType.systemNotice),
}

/** Opens what the stored push message is about; one of an unknown kind stays stored. */
export function pushUrl() {
  const payload = readStorage('payload', isPayload)
  const open = payload && openers[payload.sub_type]
  if (!open) return
  // Cleared before opening, so a second call can't open the same page again, even if the opener
  // fails.
  writeStorage('payload', null)
  // Ids may be stored as numbers or texts; the openers get texts, and an empty list when there is
  // none.
  open((payload.list ?? []).map(String))
}
