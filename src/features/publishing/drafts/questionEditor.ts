/*
 * Keeps the draft of a question, from loading an existing one to posting a new one or sending
 * changes. Loading turns the server's HTML into content blocks before the draft is touched. Both
 * ways of sending end in an outcome that tells whether the server took the item and which page
 * comes next; for a new question that page is built from the id in the reply.
 */
import { eEventType, sendEvent } from '@/core/app/customEvent'
import { getBackPageRoute } from '@/core/app/pageStack'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { getTextById } from '@/core/tables/dataMgr'
import { commitTemporaryConfig } from '@/core/user/userConfig'
import { switchHtmlToContent } from '../contentBlocks'
import { incomplete, published, refused, saved } from '../outcome'
import { CEditor } from './editor'
import { EditorType } from './editorType'
import { findExcess } from './limits'

interface QuestionDetail {
  title: string
  contentHtml: string
  lower_age: number
  upper_age: number
  tag_content?: unknown[]
  /** In fen */
  reward?: number
}

export class CQuestionEditor extends CEditor {
  readonly type = EditorType.Question
  /** The bounty that was paid for it, in fen */
  reward = 0

  async handleEditorArticle(ask_id: string) {
    const { data } = await sendRequest<QuestionDetail>(command.viewAsk, { ask_id })
    // A refused request and HTML that yields no contents both end in null here, before beginEdit,
    // so a failed load doesn't overwrite the draft.
    const contents = checkRsp(data) && (await switchHtmlToContent(data.body.contentHtml))
    if (!contents) return null
    const { title, lower_age, upper_age, tag_content = [], reward = 0 } = data.body
    this.beginEdit(ask_id, { title, lower_age, upper_age, tag_content, contents })
    this.reward = reward
    return this
  }

  protected async sendPublish() {
    const excess = await findExcess(this)
    if (excess) return incomplete(excess)
    const { title, contentHtml, thumbnails, reward, lower_age, upper_age, tag_content } = this
    // One area is sent: the city if its id is a number other than zero, else the province. ['12',
    // '0'] gives ['12'].
    const [province, city] = this.tag_area
    const { data } = await sendRequest<{ ask_id: string }>(command.ask, {
      title,
      contentHtml,
      thumbnails,
      lower_age,
      upper_age,
      tag_content,
      reward,
      is_reward: reward ? 1 : 0,
      category: this.categoryId,
      circle: this.circleId,
      tag_area: [Number(city) ? city : province],
      anonymity: 0,
    })
    // Returning here keeps the flag and the refresh event below for questions that the server has
    // accepted.
    if (!checkRsp(data)) return refused(data.retcode)
    commitTemporaryConfig('isCreateReview', true)
    sendEvent(eEventType.INDEX_REFRESH_CATEGORY, this.dist_id)
    return published(getTextById('question_post _successful'), questionPage(data.body.ask_id))
  }

  /**
   * Sends title, text, ages and category; bounty, tags and area are not part of an edit.
   */
  protected async saveEdit() {
    const { title, contentHtml, lower_age, upper_age } = this
    const { data } = await sendRequest(command.cmdModifyAsk, {
      title,
      content_html: contentHtml,
      lower_age,
      upper_age,
      category: this.categoryId,
      ask_id: this.articleId,
    })
    return saved(data)
  }
}

/** The page of a question, at one of its answers if there is one to show. */
export function questionPage(questionId: string, answerId = '') {
  // Without an answer this stays '', so the parameter is left out of the address altogether.
  const answer = answerId && `&answerId=${answerId}`
  const page = '/community/faqs/question-detail/question-detail'
  return `${page}?questionId=${questionId}${answer}&lastPageRoute=${getBackPageRoute()}`
}
