import { EditorType } from '@/core/content/writing/editorType'
import { getTextById } from '@/core/tables/dataMgr'
import { editBack, gotoLastStorePageRoute } from '@/core/use/pageStack'
import { ask } from '@/kit/overlays'
import { back, type Query, replace } from '@/kit/pages'
import { checkConentHtmlEmpty } from '../drafts/contentBlocks'
import type { PostDraft } from './openDraft'

/** The user wants to leave the post page: asks what is to become of the text. */
export async function leavePost(draft: PostDraft, query: Query) {
  if (draft.type === EditorType.Reply) {
    if (!(await ask('确认放弃编辑?\n已编辑内容将不被保存。', '确认', '取消'))) return
    draft.clear()
    await back()
  } else if (draft.isEdit) {
    if (await ask(await getTextById('feed_sure_noedit'), '是', '否')) await editBack()
  } else {
    const isKept = isEmpty(draft) ? false : await askToSave()
    if (isKept === undefined) return
    await leaveNew(draft, query)
    if (!isKept) draft.clear()
  }
}

const isEmpty = ({ title, contents }: PostDraft) => !title && checkConentHtmlEmpty(contents)

const askToSave = async () =>
  ask(await getTextById('forum_post_save_ask'), await getTextById('common_save'), await getTextById('common_not_save'))

/** To the diary book, one page back, or to the page where writing began. */
export function leaveNew(draft: PostDraft, { diary_from, isNeedNavigateBack }: Query) {
  if (draft.type === EditorType.Diary && !diary_from) return replace(draft.bookPage)
  const leadsBack = isNeedNavigateBack === '1' || draft.type === EditorType.Answer || draft.type === EditorType.Review
  return leadsBack ? back() : gotoLastStorePageRoute()
}
