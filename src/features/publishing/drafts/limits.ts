import { getParamValue } from '@/core/tables/dataMgr'
import { type EditorContentItem, pickThumbnails, textLength } from '../contentBlocks'
import { EditorType } from './editorType'

/** The parameters with the most characters of a text and the most pictures in it */
export const contentLimits = {
  [EditorType.Post]: { text: 2111, pictures: 2123 },
  [EditorType.Question]: { text: 2401, pictures: 2411 },
  [EditorType.Answer]: { text: 2402, pictures: 2412 },
  [EditorType.Review]: { text: 2401, pictures: 6902 },
  [EditorType.Diary]: { text: 2111, pictures: 2123 },
}

interface Written {
  type: keyof typeof contentLimits
  contents: EditorContentItem[]
}

/** What is too much in a text, told to its author; '' when all of it fits. Videos count as pictures. */
export async function findExcess({ type, contents }: Written) {
  const limits = contentLimits[type]
  const mostPictures = await getParamValue(limits.pictures)
  if (pickThumbnails(contents).length > mostPictures) return `您最多只能插入${mostPictures}张图片`
  return textLength(contents) > (await getParamValue(limits.text)) ? '输入文字超过上限' : ''
}
