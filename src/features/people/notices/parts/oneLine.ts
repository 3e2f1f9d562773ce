import { getContentBreviary, readBlocks } from '@/core/content/blocks/contentText'

/** Content blocks as JSON in one line. Any other text stays as it is. */
export const oneLine = (content = '') => getContentBreviary(readBlocks(content) ?? content)
