/*
 * Finds the draft that the post editor works on, from the query of its page. An edit loads an
 * existing article; otherwise the draft of the given type is taken up and filled from the query.
 * For an answer the title of its question is fetched on the side and may arrive after the page has
 * opened.
 */
import { stringToJsonObject } from '@/core/format/jsonParser'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import type { Query } from '@/kit/pages'
import { parseCircle } from '../circle'
import type { CAnswerEditor } from '../drafts/answerEditor'
import { EditorType } from '../drafts/editorType'
import { type Draft, editArticle, getEditor } from '../editorMgr'
import type { PostType } from './kinds'

export type PostDraft = Extract<Draft, { type: PostType }>

/** The draft that the query of the page names: a new item, or an existing one, which may be out of reach. */
export async function openDraft(query: Query): Promise<PostDraft | null> {
  // A failed load counts as no draft.
  const draft = query.isEdit === '1' ? await editArticle(query.articleId ?? '').catch(() => null) : continueDraft(query)
  return draft && draft.type !== EditorType.Video ? draft : null
}

function continueDraft({ editorType, tagContent = '', circleFromApp, ...query }: Query): Draft {
  const draft = getEditor(Number(editorType))
  const tags = tagContent && stringToJsonObject<unknown[]>(tagContent)
  if (tags) draft.tag_content = tags
  if (circleFromApp) draft.setCircle(parseCircle(circleFromApp))
  if (draft.type === EditorType.Diary) {
    // An empty or absent value keeps what the draft already has.
    draft.bookid = query.diary_book_id || draft.bookid
    draft.book_title = query.diary_book_title || draft.book_title
  }
  if (draft.type === EditorType.Answer) void showQuestion(draft)
  return draft
}

async function showQuestion(answer: CAnswerEditor) {
  const question = { ask_id: answer.questionId }
  // Nobody awaits this call, so a rejection must end here; the title then stays as it was.
  const response = await sendRequest<{ title: string }>(command.viewAsk, question).catch(() => null)
  if (checkRsp(response?.data)) answer.title = response.data.body.title
}
