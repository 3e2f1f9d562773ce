import type { ThreadInfo } from '@/core/content/records'

/** What may be claimed, in fen, and the proofs that a claim takes */
export interface SettlementQuota {
  apply_amount: number
  /** The rest, which may be claimed next month */
  last_amount: number
  upload_pic_min_num: number
  upload_pic_max_num: number
  max_select_content_num: number
  /** The rules of proof: content blocks as JSON */
  cert_readme: string
}

export const eApplyStatus = { underReview: 0, passed: 1, refused: 2 } as const

export interface SettlementApply {
  apply_id: string
  ts: number
  /** In fen */
  amount: number
  /** An eApplyStatus */
  status: number
  reason: string
}

/** A work as a claim names it; `type` is an articleClass. */
export interface ProofRef {
  id: string
  type: number
}

/** A work as the server lists it; `pv` counts its readings. */
export type ProofEntry = ThreadInfo & { pv?: number }
