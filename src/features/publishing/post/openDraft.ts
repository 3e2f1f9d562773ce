import { stringToJsonObject } from '@/core/base/jsonParser'
import { requestBody } from '@/core/client/requests'
import { parseCircle } from '@/core/content/writing/circle'
import { EditorType } from '@/core/content/writing/editorType'
import { MISSING } from '@/core/use/useRecord'
import type { Query } from '@/kit/pages'
import { askAboutLoss, type Draft, editArticle, getEditor } from '../drafts/editorMgr'
import type { CAnswerEditor } from '../drafts/kinds/answerDraft'
import type { PostType } from './kinds'

export type PostDraft = Extract<Draft, { type: PostType }>

interface PostPage {
  options: Query
  wasOpen: boolean
}

/** The draft that the query of the page names: a new item, or an existing one, which may be MISSING or fail to load. */
export async function openDraft(page: PostPage): Promise<PostDraft | typeof MISSING | undefined> {
  const { isEdit, articleId = '' } = page.options
  const draft = isEdit === '1' ? await editArticle(articleId) : await continueDraft(page)
  if (!draft || draft === MISSING) return draft
  return draft.type === EditorType.Video ? MISSING : draft
}

async function continueDraft({ options, wasOpen }: PostPage): Promise<Draft> {
  const { editorType, tagContent = '', circleFromApp, ...query } = options
  const draft = getEditor(Number(editorType))
  if (draft.loss && !wasOpen) await askAboutLoss(draft)
  const tags = tagContent && stringToJsonObject(tagContent)
  if (Array.isArray(tags)) draft.tag_content = tags
  // After a reload the draft may have another circle, which was chosen since.
  if (circleFromApp && !(wasOpen && draft.circleId)) draft.setCircle(parseCircle(circleFromApp))
  if (draft.type === EditorType.Diary) {
    const book = query.diary_book_id || draft.bookid
    if (book !== draft.bookid) draft.chosenDate = 0
    draft.bookid = book
    draft.book_title = query.diary_book_title || draft.book_title
  }
  if (draft.type === EditorType.Review) {
    draft.goodsId = query.goodsId || draft.goodsId
    draft.goodsName = query.goodsName || draft.goodsName
  }
  if (draft.type === EditorType.Answer) void showQuestion(draft, query.questionId)
  return draft
}

async function showQuestion(answer: CAnswerEditor, questionId = answer.questionId) {
  // When the title fails to load, that of another question must not stand there.
  if (answer.questionId !== questionId) answer.title = ''
  answer.questionId = questionId
  const question = await requestBody('viewAsk', { ask_id: answer.questionId })
  if (question) answer.title = question.title
}
