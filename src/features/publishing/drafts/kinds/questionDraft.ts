/*
 * Publishes a question, with or without a bounty, or loads one and saves changes to it. A new
 * question is measured against the limits first and is sent only if it fits; after that its author
 * is led to the page of the question, under the id from the reply. An edit goes through a command
 * of its own that takes far fewer fields. questionPage stands outside the class, so that a link to
 * a single answer can be built as well.
 */
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { checkRsp, sendRequest } from '@/core/client/requests'
import { EditorType } from '@/core/content/writing/editorType'
import type { Flag } from '@/core/server/contract'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getTextById } from '@/core/tables/dataMgr'
import { getBackPageRoute } from '@/core/use/pageStack'
import { MISSING } from '@/core/use/useRecord'
import { linkTo } from '@/kit/pages'
import { switchHtmlToContent } from '../contentBlocks'
import { CEditor } from '../draft'
import { fetchItem } from '../fetchItem'
import { findExcess } from '../limits'
import { incomplete, published, refused, saved } from '../outcome'

export class CQuestionEditor extends CEditor {
  readonly type = EditorType.Question
  /** The bounty that was paid for it, in fen */
  reward = 0
  /** 1 to publish it without the author's name; no screen offers that */
  anonymity: Flag = 0

  /** A published question stays where it is. */
  override get hasPlace() {
    // isEdit decides: a new question has a place to choose, one under edit has none.
    return !this.isEdit
  }

  async handleEditorArticle(ask_id: string) {
    const item = await fetchItem('viewAsk', { ask_id })
    if (!item || item === MISSING) return item
    const contents = await switchHtmlToContent(item.contentHtml)
    if (!contents) return MISSING
    const { title, lower_age, upper_age, tag_content = [], reward = 0 } = item
    this.beginEdit(ask_id, { title, lower_age, upper_age, tag_content, contents })
    // A question without a bounty loads as 0, so the amount of an earlier draft doesn't stay
    // behind.
    this.reward = reward
    return this
  }

  protected async sendPublish() {
    // findExcess gives '' when everything fits, so a non-empty result is the message itself.
    // Returning here keeps the text on the page and sends nothing.
    const excess = await findExcess(this)
    if (excess) return incomplete(excess)
    const { title, contentHtml, thumbnails, reward, lower_age, upper_age, tag_content, anonymity } = this
    // One region is sent: the city, or the province if the city's id counts as 0. Province
    // '310000' with city 0 gives ['310000'].
    const [province, city] = this.tag_area
    // is_reward follows from the amount: a reward of 2000 sends 1, a reward of 0 sends 0.
    const reply = await sendRequest('ask', {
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
      anonymity,
    })
    if (!checkRsp(reply)) return refused(reply.retcode)
    commitTemporaryConfig('isCreateReview', true)
    sendEvent(eEventType.INDEX_REFRESH_CATEGORY, this.dist_id)
    return published(getTextById('question_post _successful'), questionPage(reply.body.ask_id))
  }

  protected async saveEdit() {
    const { title, contentHtml, lower_age, upper_age } = this
    // The bounty, region, circle, tags and anonymity aren't part of an edit, so changing them in
    // the draft has no effect on the server.
    const reply = await sendRequest('cmdModifyAsk', {
      title,
      content_html: contentHtml,
      lower_age,
      upper_age,
      category: this.categoryId,
      ask_id: this.articleId,
    })
    return saved(reply)
  }
}

/** The page of a question, at one of its answers if there is one to show. */
export const questionPage = (questionId: string, answerId?: string) =>
  linkTo('/community/faqs/question-detail/question-detail', { questionId, answerId, lastPageRoute: getBackPageRoute() })
