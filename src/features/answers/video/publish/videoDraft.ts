import { EditorType } from '@/core/content/writing/editorType'
import { getParamValue, getTextById } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { oneAtATime } from '@/core/use/oneAtATime'
import { editBack } from '@/core/use/pageStack'
import { MISSING } from '@/core/use/useRecord'
import { type CVideoEditor, editorMgr } from '@/features/publishing'
import { ask } from '@/kit/overlays'
import { back, type QueryOf, stack, switchTab } from '@/kit/pages'

export interface TitleLimits {
  shortest: number
  longest: number
}

/** Fills the draft with the thread that is to be edited, if there is one, and answers how long a title may be. */
export async function openVideoDraft({ isEdit, articleId = '' }: QueryOf<'/community/video/publish-video'>) {
  const limits = Promise.all([getParamValue(ParamEnum.TITLE_MIN_LENGTH), getParamValue(ParamEnum.TITLE_MAX_LENGTH)])
  if (isEdit === '1') {
    const opened = await editorMgr.editArticle(articleId)
    if (!opened || opened === MISSING) return opened
    if (opened.type !== EditorType.Video) return MISSING
  }
  const [shortest, longest] = await limits
  return { shortest, longest }
}

export const canPublish = ({ circleName, title, cover, videoId }: CVideoEditor, { shortest }: TitleLimits) =>
  Boolean(circleName && cover && videoId) && title.length >= shortest

export const publishVideo = oneAtATime((draft: CVideoEditor) =>
  draft.publish(draft.isEdit ? editBack : leaveWithPicker),
)

const leaveWithPicker = () => back(stack().at(-2)?.route === 'community/video/select-video' ? 2 : 1)

/** Asks before what was entered is given up. An edit ends with its page. */
export async function leaveVideoDraft(draft: CVideoEditor) {
  if (draft.isEdit) {
    if (await ask(await getTextById('feed_sure_noedit'), '是', '否')) await editBack()
  } else if (await ask('如果退出的话您在此界面编辑的信息将会无效，确定要退出吗？')) {
    await switchTab('/pages/index/index')
    draft.clear()
  }
}
