/*
 * Makes a draft serve as the answer to a question. A new one needs `questionId` before
 * `sendPublish`; for an existing one `handleEditorArticle` fetches it, fills the draft and takes
 * the question from it, and `saveEdit` sends the changes. Both ways of sending build on the same
 * `answer` fields.
 */
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { getTextById } from '@/core/tables/dataMgr'
import { switchHtmlToContent } from '../contentBlocks'
import { incomplete, published, refused, saved } from '../outcome'
import { CEditor } from './editor'
import { EditorType } from './editorType'
import { findExcess } from './limits'
import { questionPage } from './questionEditor'

interface AnswerDetail {
  ask_id: string
  /** Of the question */
  title: string
  contentHtml: string
  lower_age: number
  upper_age: number
}

export class CAnswerEditor extends CEditor {
  readonly type = EditorType.Answer
  protected override readonly needsContent = true
  questionId = ''

  async handleEditorArticle(answer_id: string) {
    const { data } = await sendRequest<AnswerDetail>(command.viewAnswer, { answer_id, sort_type: 1 })
    // Also null when the text holds a block that a draft can't keep. The draft is touched only
    // after this check, so a failed load leaves it as it was.
    const contents = checkRsp(data) && (await switchHtmlToContent(data.body.contentHtml))
    if (!contents) return null
    const { title, lower_age, upper_age, ask_id } = data.body
    this.beginEdit(answer_id, { title, lower_age, upper_age, contents })
    this.questionId = ask_id
    return this
  }

  protected async sendPublish() {
    // An excess ends the attempt before the answer is sent.
    const excess = await findExcess(this)
    if (excess) return incomplete(excess)
    const { data } = await sendRequest<{ answer_id: string }>(command.answerQuestion, { ...this.answer, ts: 0 })
    if (!checkRsp(data)) return refused(data.retcode)
    return published(getTextById('answer_post_successful'), questionPage(this.questionId, data.body.answer_id))
  }

  protected async saveEdit() {
    const answer = { ...this.answer, answer_id: this.articleId, is_pub: true }
    const { data } = await sendRequest(command.cmdAuthorAnswerSave, answer)
    return saved(data)
  }

  private get answer() {
    const { questionId: ask_id, contentHtml, thumbnails } = this
    return { ask_id, contentHtml, thumbnails, anonymity: 0 }
  }
}
