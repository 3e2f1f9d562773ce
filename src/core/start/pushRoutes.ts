/*
 * Builds the address of the page that a stored push message is about and pushes it. pushUrl picks
 * a route builder by sub_type, clears the message, then lets the builder turn the ids into a
 * complete address. Posts of followed users go through a second table.
 */
import { userInfo } from '@/core/user/userConfig'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { push } from '@/kit/pages'
import { push_notify_info_type as kind, pushContentDetail as post } from './enums'

type Ids = (string | number)[]
/**
 * A builder may return undefined, which means that there is no page to open.
 */
type Routes = Record<number, (ids: Ids) => string | undefined>

interface PushPayload {
  sub_type: number
  list?: Ids
}

/**
 * Takes the tab now and gives back a builder that ignores the ids: newsBox(10) yields the address
 * ending in tabType=10.
 */
const newsBox = (tab: number) => () => `/mine/news-notify/news_box?tabType=${tab}`
const orderDetail = ([order]: Ids) => `/mine/order/order-detail/order-detail?orderId=${order}`
const answerDetail = ([question, answer]: Ids) =>
  `/community/faqs/answer-detail/answer-detail?questionId=${question}&answerId=${answer}`

const postRoutes: Routes = {
  [post.thread]: ([id]) => `/pages/index/news/news?id=${id}`,
  [post.video]: ([id]) => `/community/video/video-details?id=${id}`,
  [post.diary_book]: ([id]) => `/community/diary-detail/diary-detail?book_id=${id}`,
  [post.diary]: ([book, id]) => `/pages/index/news/news?bid=${book}&id=${id}&form=diary`,
  [post.question]: ([id]) => `/community/faqs/question-detail/question-detail?questionId=${id}`,
  [post.answer]: answerDetail,
}

const routes: Routes = {
  // The uid is encoded because it goes straight into the query text, where a "&" or "/" of its own
  // must not be read as part of the address.
  [kind.new_fans]: () => `/mine/focus_fans?uid=${encodeURIComponent(userInfo.getUid ?? '')}&isFocus=0`,
  [kind.like]: newsBox(4),
  [kind.collect]: newsBox(10),
  [kind.commented]: newsBox(1),
  [kind.invite_answer]: newsBox(5),
  [kind.new_answer]: answerDetail,
  // The list [4, 'b1', 'd1'] splits into post kind 4 and the ids b1 and d1, which gives
  // bid=b1&id=d1. Number() accepts the kind as a number or a text.
  [kind.focus_user_post]: ([type, ...ids]) => postRoutes[Number(type)]?.(ids),
  [kind.order_fahuo]: orderDetail,
  [kind.order_qianshou]: orderDetail,
  [kind.order_tuikuan]: orderDetail,
  [kind.push_kefu]: () => '/mall-sub-pack/customer-service/customer-service',
  [kind.push_income]: newsBox(11),
  [kind.push_income_in]: newsBox(11),
  [kind.push_fenxiao]: newsBox(12),
  [kind.push_system]: newsBox(2),
}

/** Opens what the stored push message is about; one of an unknown kind stays stored. */
export function pushUrl() {
  const payload = readStorage<PushPayload | null>('payload')
  const route = payload && routes[payload.sub_type]
  if (!route) return
  // From here on the message is used up, even when the builder finds no page for it.
  writeStorage('payload', null)
  const url = route(payload.list ?? [])
  if (url) push(url)
}
