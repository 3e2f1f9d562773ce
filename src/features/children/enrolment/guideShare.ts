import type { SharedPage } from '@/features/sharing'
import type { QueryValues } from '@/kit/pages'

/** Which of the guide's share texts a page uses */
export type Wording = 'main' | 'process' | 'time' | 'policy'

export const guideShare = (wording: Wording, query: QueryValues & { Area: string }): SharedPage => ({
  title: [`to_primary_school_share_${wording}_title`, query.Area],
  desc: [`to_primary_school_share_${wording}_desc`],
  query,
})
