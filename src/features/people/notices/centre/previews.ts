/*
 * Turns the newest notice of a kind into a single line of text. System and distribution notices
 * get their words from the system notice module; the other lines are put together here from the
 * fields of the notice.
 */
import { eNewsType } from '@/core/user/enums'
import { eOrderNotice, type NewestNotice } from '../records'
import { isPaidOut } from '../shop/earnings'
import { getSystemNoticeContentText, isHeldBack } from '../system/systemNoticeMgr'

export const NO_NOTICE = '暂无消息'

const ORDER_LINES: Partial<Record<number, string>> = {
  [eOrderNotice.shipped]: '商品已发货',
  [eOrderNotice.delivering]: '商品配送中',
  [eOrderNotice.refunded]: '订单已退款',
}

/** The line that tells of the newest notice of a kind */
export async function previewOf(kind: number, notice?: NewestNotice): Promise<string> {
  if (!notice) return NO_NOTICE
  switch (kind) {
    case eNewsType.systemNotice:
      // A notice that is held back reads as if there were none, though it still counts as one when
      // the centre decides whether to show the row.
      return isHeldBack(notice) ? NO_NOTICE : getSystemNoticeContentText(notice)
    case eNewsType.distribution:
      return getSystemNoticeContentText(notice)
    case eNewsType.inviteAnswer:
      return `${notice.invite_name ?? ''}邀请您回答问题`
    case eNewsType.order:
      // A state without a line of its own, such as 4, gives an empty preview.
      return ORDER_LINES[notice.param1 ?? 0] ?? ''
    case eNewsType.newAnswer:
      return `${notice.author_info?.name ?? ''}回答了你的提问`
    case eNewsType.earnings:
      return isPaidOut(notice) ? '有一笔收益已到账' : '有一笔新收益'
    case eNewsType.shopChat:
      // Only an explicit 0 shows the content; a missing flag is taken for a picture.
      return notice.is_picture === 0 ? (notice.content ?? '') : '{{图片}}'
    default:
      return ''
  }
}
