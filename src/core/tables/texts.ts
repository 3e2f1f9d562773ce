import { getTextById } from './dataMgr'
import type { TextId } from './textIds'

/** What the user reads when the server refuses content or a report. */
export const sensitiveWords = () => getTextById('common_inappropriate')

export const getTextByLang = (id: TextId) => getTextById(id)
