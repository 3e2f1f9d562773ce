import type { ValueOf } from '@/core/base/enumeration'
import { getDataTable } from '@/core/tables/dataMgr'
import { actionSheet } from '@/kit/overlays'
import { articleClass, eFollowArticleType, eOperationType, eTipOffsType } from '../enums'
import { unfollowUser } from '../people/follows'
import { reportViolation, sendFeedback } from './violations'

/** What becomes of the item that was reported: close takes it off the screen; for other the caller asks for a reason. */
export const reportResult = { close: 0, keep: 1, focus: 2, tagShool: 3, other: 4 } as const

type ReportResult = ValueOf<typeof reportResult>

export interface ReportReason {
  type: number
  name: string
}

const isArticle = (contentClass: number) => contentClass === articleClass.thread || contentClass === articleClass.info

function numbersOfReasons(contentClass: number): [first: number, last: number] {
  if (contentClass === articleClass.user) return [201, 300]
  return isArticle(contentClass) ? [1, 100] : [101, 200]
}

/** The reasons to report an article, a comment or reply, or a user; the last is always "其他". */
export async function getReportReasons(contentClass: number): Promise<ReportReason[]> {
  const [first, last] = numbersOfReasons(contentClass)
  const table = await getDataTable<{ Id: number; Reason: string }>('report')
  const rows = table.data_obj.data.filter(({ Id }) => Id >= first && Id <= last)
  return [...rows.map(({ Id, Reason }) => ({ type: Id, name: Reason })), { type: eTipOffsType.other, name: '其他' }]
}

const SECOND_CHOICE: Partial<Record<number, string>> = {
  [eFollowArticleType.user]: '不再关注该用户',
  [eFollowArticleType.tagShool]: '管理我的关注',
}

/** Lets the user hide, block, unfollow or report something. The requests go out; the answer doesn't wait for them. */
export async function report(
  contentClass: number,
  id: string,
  followType: number,
  author: string,
): Promise<ReportResult> {
  const done = isArticle(contentClass) ? reportResult.close : reportResult.keep

  switch (await actionSheet(['不感兴趣', SECOND_CHOICE[followType] ?? '拉黑', '举报'])) {
    case 0:
      void sendFeedback(eOperationType.dislike, contentClass, id)
      return done
    case 1:
      if (followType === eFollowArticleType.tagShool) return reportResult.tagShool
      if (followType === eFollowArticleType.user) {
        await unfollowUser(author)
        return reportResult.focus
      }
      void sendFeedback(eOperationType.pullBlack, contentClass, id)
      return reportResult.close
    case 2: {
      const reasons = await getReportReasons(contentClass)
      const reason = reasons[await actionSheet(reasons.map(({ name }) => name))]
      if (!reason) return reportResult.keep
      if (reason.type === eTipOffsType.other) return reportResult.other
      void reportViolation(contentClass, id, reason.type)
      return done
    }
    default:
      return reportResult.keep
  }
}
