import type { TextId } from '@/core/tables/textIds'
import type { SharedPage } from '@/features/sharing'
import type { QueryValues } from '@/kit/pages'

/** How the ids of a share's two texts begin */
type Wording<Id = TextId> = Id extends `${infer Name}_share_title`
  ? `${Name}_share_desc` extends TextId
    ? Name
    : never
  : never

/** The share of a page of the housing tool. `subject` is what its texts speak of. */
export const housingShare = (wording: Wording, query?: QueryValues, subject = ''): SharedPage => ({
  title: [`${wording}_share_title`, subject],
  desc: [`${wording}_share_desc`, subject],
  query,
})
