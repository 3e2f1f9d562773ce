import { getParamValue } from '@/core/dataMgr'
import { type EditorContentItem, pickThumbnails, textLength } from '../contentBlocks'

/** What is too much in a text, told to its author; '' when all of it fits. The limits are numbers of parameters. */
export async function findExcess(contents: EditorContentItem[], limits: { text: number; pictures: number }) {
  const mostPictures = await getParamValue(limits.pictures)
  if (pickThumbnails(contents).length > mostPictures) return `您最多只能插入${mostPictures}张图片`
  return textLength(contents) > (await getParamValue(limits.text)) ? '输入文字超过上限' : ''
}
