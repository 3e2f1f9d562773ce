import type { ValueOf } from '@/core/app/enumeration'
import { services } from '@/core/app/services'
import { getTextByLang } from '@/core/format/text'
import { getDataTable, type TextArguments } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { actionSheet, toast } from '@/kit/overlays'
import { eFollowArticleType, eTipOffsType } from './enums'
import { reportViolation } from './social'

/** What an id names, for likes, collects and reports. */
export const articleClass = {
  thread: 1,
  threadComment: 2,
  commentReply: 3,
  info: 4,
  infoComment: 5,
  infoCommentReply: 6,
  user: 7,
  diary: 10,
  diaryComment: 11,
  diaryCommentReply: 12,
  diaryBook: 13,
} as const

/** What becomes of the item that was reported: close takes it off the screen; for other the caller asks for a reason. */
export const reportResult = { close: 0, keep: 1, focus: 2, tagShool: 3, other: 4 } as const

const eReportOperate = { unlike: 1, report: 2, blacklist: 3 } as const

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
  const send = (operate: number, reason: number, tellSuccess: () => void) =>
    reportViolation(id, contentClass, operate, reason, tellSuccess)
  const done = isArticle(contentClass) ? reportResult.close : reportResult.keep

  switch (await actionSheet(['不感兴趣', SECOND_CHOICE[followType] ?? '拉黑', '举报'])) {
    case 0:
      send(eReportOperate.unlike, 0, () => toastText('forum_not_interested_feedback'))
      return done
    case 1:
      if (followType === eFollowArticleType.tagShool) return reportResult.tagShool
      if (followType === eFollowArticleType.user) return unfollow(author)
      send(eReportOperate.blacklist, 0, () => toastText('forum_block_successful'))
      return reportResult.close
    case 2: {
      const reasons = await getReportReasons(contentClass)
      const reason = reasons[await actionSheet(reasons.map(({ name }) => name))]
      if (!reason) return reportResult.keep
      if (reason.type === eTipOffsType.other) return reportResult.other
      send(eReportOperate.report, reason.type, () => toast({ title: '举报成功' }))
      return done
    }
    default:
      return reportResult.keep
  }
}

async function unfollow(author: string): Promise<ReportResult> {
  const state = await services.feedMgr.setMyFollowedUser(author, 0).catch(() => null)
  if (state === 0) toast({ title: '不再关注该用户', icon: 'none' })
  return reportResult.focus
}

async function toastText(id: string) {
  toast({ title: await getTextByLang(id), icon: 'none' })
}

/** Puts the text of its key into every entry of a screen's texts, each as it arrives. */
export function initTextJson(
  texts: Record<string, string>,
  getText: (id: string, args?: TextArguments) => Promise<string>,
) {
  for (const key of Object.keys(texts)) {
    const args = key === 'password_format' ? [ParamEnum.PASSWORD_MIN_LENGTH, ParamEnum.PASSWORD_MAX_LENGTH] : undefined
    getText(key, args).then((text) => {
      texts[key] = text
    })
  }
}
