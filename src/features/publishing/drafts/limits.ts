import { EditorType } from '@/core/content/writing/editorType'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { type EditorContentItem, pickThumbnails, textLength } from './contentBlocks'

/** The parameters with the most characters of a text and the most pictures in it */
export const contentLimits = {
  [EditorType.Post]: { text: ParamEnum.THREAD_TEXT_MAX_LENGTH, pictures: ParamEnum.THREAD_MAX_PICTURES },
  [EditorType.Question]: { text: ParamEnum.QUESTION_TEXT_MAX_LENGTH, pictures: ParamEnum.QUESTION_MAX_PICTURES },
  [EditorType.Answer]: { text: ParamEnum.ANSWER_TEXT_MAX_LENGTH, pictures: ParamEnum.ANSWER_MAX_PICTURES },
  [EditorType.Review]: { text: ParamEnum.QUESTION_TEXT_MAX_LENGTH, pictures: ParamEnum.REVIEW_THREAD_MAX_PICTURES },
  [EditorType.Diary]: { text: ParamEnum.THREAD_TEXT_MAX_LENGTH, pictures: ParamEnum.THREAD_MAX_PICTURES },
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
