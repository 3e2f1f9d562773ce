import { eTipOffsType } from '@/core/content/enums'
import type { ReportReason } from '@/core/content/reports/reportMgr'
import { reportViolation } from '@/core/content/reports/violations'

// What the sheets of the question page and the answer page offer below the ways to share

export const EDIT = { name: '编辑', icon: '/static/btn_edit.png' }
export const DELETE = { name: '删除', icon: '/static/btn_delete.png' }
export const REPORT = { name: '举报', icon: '/static/icon_report.png' }

/** What the sheet hands back: a report comes with a reason of the table, or with the user's own words. */
export interface ChosenOperation {
  name: string
  reason?: ReportReason | { type: -1; reason: string }
}

/** `contentClass` is one of articleClass. */
export function sendChosenReport(contentClass: number, id: string, reason: NonNullable<ChosenOperation['reason']>) {
  return 'reason' in reason
    ? reportViolation(contentClass, id, eTipOffsType.other, reason.reason)
    : reportViolation(contentClass, id, reason.type)
}
