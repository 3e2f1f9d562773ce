import { EditorType } from '@/core/content/writing/editorType'
import { onReview } from '@/core/content/writing/publishEntry'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { editorMgr } from '@/features/publishing'
import { push } from '@/kit/pages'
import { REFUND_DONE, REFUND_FAILED, REFUND_UNDER_WAY, type ShopOrder, type ShopOrderItem } from '../records'

const UNDER_REFUND = [...REFUND_UNDER_WAY, REFUND_DONE]

/** A received order offers a review and a post, unless all of it is being refunded or has been. */
export const isOpenToReview = ({ items }: ShopOrder) =>
  items.some(({ refund_status }) => !UNDER_REFUND.includes(refund_status ?? 0))

export const unreviewedLines = ({ items }: ShopOrder) => items.filter(({ comment_id }) => !comment_id)

const isKept = ({ refund_status = null }: ShopOrderItem) =>
  refund_status === null || REFUND_FAILED.includes(refund_status)

export const linesToReview = (order: ShopOrder) => unreviewedLines(order).filter(isKept)

export const openReviewForm = ({ order_id }: ShopOrder, { item_id, store_id }: ShopOrderItem) =>
  push('/mall-sub-pack/shop-comment/shop-comment', { order_id, item_id, store_id })

/** Opens the editor: for a thread when the goods belongs to an education app, else for a review of the goods. */
export async function postAboutGoods({ item_id, title, app_id }: ShopOrderItem) {
  if (!app_id) return onReview(item_id, title)
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  editorMgr.getEditor(EditorType.Post).setGoods({ id: item_id, name: title, parentApp: app_id })
  await push('/community/post/post', { editorType: EditorType.Post })
}
