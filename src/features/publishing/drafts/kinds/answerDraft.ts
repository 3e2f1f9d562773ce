/*
 * Writes and edits an answer to a question. Loading fills the draft from the server's item;
 * publishing checks the limits, sends the answer and works out how to get back to the question,
 * while saving sends the same fields with the answer's id. The questionId must be set before
 * either, as it tells the server where the answer belongs.
 */
import { sendOnce } from '@/core/client/once'
import { checkRsp, errorCode, requestBody, sendRequest } from '@/core/client/requests'
import { stepsToQuestion } from '@/core/content/threads/openThread'
import { EditorType } from '@/core/content/writing/editorType'
import type { Flag } from '@/core/server/contract'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getTextById } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import type { NewAnswer } from '../../records'
import { switchHtmlToContent } from '../contentBlocks'
import { CEditor } from '../draft'
import { fetchItem } from '../fetchItem'
import { findExcess } from '../limits'
import { incomplete, published, refused, saved } from '../outcome'
import { questionPage } from './questionDraft'

export class CAnswerEditor extends CEditor {
  readonly type = EditorType.Answer
  protected override readonly needsContent = true
  questionId = ''
  /** The app writes no anonymous answers, but an edit must not put the author's name on one. */
  anonymity: Flag = 0

  async handleEditorArticle(answer_id: string) {
    const item = await fetchItem('viewAnswer', { answer_id, sort_type: 1 })
    // Passed on as it is, so that the caller can tell an item that is gone from a failure that may
    // pass.
    if (!item || item === MISSING) return item
    const contents = await switchHtmlToContent(item.contentHtml)
    if (!contents) return MISSING
    const { title, lower_age, upper_age, ask_id } = item
    this.beginEdit(answer_id, { title, lower_age, upper_age, contents })
    // beginEdit first resets the fields to blank, so these two must follow it, or they would end
    // as "" and 0.
    this.questionId = ask_id
    this.anonymity = item.anonymity ? 1 : 0
    return this
  }

  protected async sendPublish() {
    const excess = await findExcess(this)
    if (excess) return incomplete(excess)
    const once = { codes: [errorCode.ERR_ANSWER_LIMIT] }
    const reply = await sendOnce('answerQuestion', { ...this.answer, ts: 0 }, once)
    if (!checkRsp(reply)) return refused(reply.retcode)
    // The reply may lack the id; the question is then asked for the user's own answer, and ""
    // remains if that fails too.
    const answerId = reply.body.answer_id ?? (await this.findOwnAnswer())
    const steps = stepsToQuestion(this.questionId)
    if (steps) commitTemporaryConfig('publishedAnswerId', answerId)
    // With steps to go back, the id travels in the temporary config set above; otherwise the
    // address of a new question page carries it.
    const nextPage = steps || questionPage(this.questionId, answerId)
    return published(getTextById('answer_post_successful'), nextPage)
  }

  private async findOwnAnswer() {
    return (await requestBody('viewAsk', { ask_id: this.questionId }))?.self_answer_id ?? ''
  }

  protected async saveEdit() {
    const answer = { ...this.answer, answer_id: this.articleId, is_pub: true }
    const reply = await sendRequest('cmdAuthorAnswerSave', answer)
    return saved(reply)
  }

  private get answer(): NewAnswer {
    const { questionId: ask_id, contentHtml, thumbnails, anonymity } = this
    return { ask_id, contentHtml, thumbnails, anonymity }
  }
}
