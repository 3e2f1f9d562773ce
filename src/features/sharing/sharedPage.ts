import type { TextArguments } from '@/core/tables/dataMgr'
import type { TextId } from '@/core/tables/textIds'
import type { QueryValues } from '@/kit/pages'

/** A text of the texts table, and what fills its placeholders */
type Wording = [id: TextId, values?: TextArguments]

/** How a ShareBar shares its page. */
export interface SharedPage {
  title: Wording
  desc: Wording
  /** The link is the page's own route with these values and "share=1". */
  query?: QueryValues
  /** A link of another form */
  path?: string
}
