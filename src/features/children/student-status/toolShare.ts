import type { SharedPage } from '@/features/sharing'

/** The share of the two pages on which the tool begins */
export const TOOL_SHARE: SharedPage = {
  title: ['to_primary_school_share_intend'],
  desc: ['to_primary_school_share_intend_desc'],
}
