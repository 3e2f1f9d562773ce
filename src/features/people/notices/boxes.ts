/*
 * Gives the title, closing words and row component for the box of each kind of notice. `boxOf`
 * lays the table's entry for a kind over a set of defaults, so a caller gets a complete box even
 * for a kind without an entry.
 */
import type { Component } from 'vue'
import type { TextId } from '@/core/tables/textIds'
import { eNewsType } from '@/core/user/enums'
import EarningsBox from './shop/EarningsBox.vue'
import OrderBox from './shop/OrderBox.vue'
import AnswerBox from './social/AnswerBox.vue'
import CollectBox from './social/CollectBox.vue'
import FanBox from './social/FanBox.vue'
import InviteBox from './social/InviteBox.vue'
import LikeBox from './social/LikeBox.vue'
import ReplyBox from './social/ReplyBox.vue'
import DistributionBox from './system/DistributionBox.vue'
import SystemBox from './system/SystemBox.vue'

/**
 * The two required fields are those that `NO_BOX` has to supply, which lets the entries of the
 * table leave them out.
 */
interface Box {
  title: string
  /** Stands at the end of the list and in place of an empty one, unless the texts table has words for `endTextId`. */
  endText: string
  /**
   * A box can do without it, as the order box does, and then shows `endText`.
   */
  endTextId?: TextId
  /** Its root is the list. */
  rows?: Component
}

/**
 * The invitation entry brings no `endText` of its own and relies on this one, so changing these
 * words changes that box.
 */
const NO_BOX: Box = { title: '', endText: '暂未收到邀请~' }

/**
 * Partial twice over: a kind may be missing, and an entry may omit fields. Logistics and shop chat
 * have a title but no `rows`, so whoever shows a box has to cope without a component.
 */
const BOXES: Partial<Record<number, Partial<Box>>> = {
  [eNewsType.newReply]: {
    title: '新的回复',
    endText: '暂无更多回复~',
    endTextId: 'other_no_more_reply_notice',
    rows: ReplyBox,
  },
  [eNewsType.systemNotice]: {
    title: '系统通知',
    endText: '暂无更多系统通知~',
    endTextId: 'other_no_more_system_notice',
    rows: SystemBox,
  },
  [eNewsType.newFans]: {
    title: '新的粉丝',
    endText: '暂无更多新的粉丝~',
    endTextId: 'other_no_more_new_fans',
    rows: FanBox,
  },
  [eNewsType.newLikes]: {
    title: '收到的赞',
    endText: '暂无更多收到的赞~',
    endTextId: 'other_no_more_new_like',
    rows: LikeBox,
  },
  [eNewsType.inviteAnswer]: { title: '邀请回答', rows: InviteBox },
  [eNewsType.logistics]: { title: '物流' },
  [eNewsType.order]: {
    title: '订单',
    endText: '暂未更多订单~',
    rows: OrderBox,
  },
  [eNewsType.shopChat]: { title: '客服' },
  [eNewsType.newAnswer]: {
    title: '我的提问',
    endText: '暂未更多回答~',
    rows: AnswerBox,
  },
  [eNewsType.collection]: {
    title: '被收藏',
    endText: '暂未更多收藏~',
    rows: CollectBox,
  },
  [eNewsType.earnings]: {
    title: '我的收益',
    endText: '暂未更多收益~',
    rows: EarningsBox,
  },
  [eNewsType.distribution]: {
    title: '分销中心',
    endText: '暂未更多消息~',
    rows: DistributionBox,
  },
}

/** `kind` is an eNewsType. */
export const boxOf = (kind: number): Box => ({ ...NO_BOX, ...BOXES[kind] })
