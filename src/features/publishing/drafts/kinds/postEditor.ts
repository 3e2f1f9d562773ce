/*
 * Loads, publishes and saves a thread in a circle. handleThread turns a fetched thread into the
 * draft; sendPublish and saveEdit send the fields collected in the thread getter, each adding the
 * app and the keys that its own command takes. The votes in the text are tied to the thread only
 * after the server has accepted it, as they need the thread's id. The activity id is kept or
 * dropped by comparing the text now with the text at the moment of joining.
 */
import { eEventType, sendEvent } from '@/core/app/customEvent'
import type { ThreadDetail } from '@/core/content/records'
import { checkRsp, sendRequest } from '@/core/server/client'
import { getTextById } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import { commitTemporaryConfig } from '@/core/user/userConfig'
import { linkTo } from '@/kit/pages'
import { settleVotes } from '../../vote/voteMgr'
import { checkConentHtmlEmpty, switchHtmlToContent } from '../contentBlocks'
import { CEditor } from '../editor'
import { EditorType } from '../editorType'
import { published, refused, saved } from '../outcome'
import { commonFields } from './threadFields'

/** A thread in a circle, perhaps with a rating of the circle's app. */
export class CPostEditor extends CEditor {
  readonly type = EditorType.Post
  /** The essay collection that it takes part in */
  activityId = ''
  /** The goods that were chosen for it. They aren't sent: the server takes none with a thread. */
  goodsId = ''
  goodsName = ''
  goodsType = 0
  parentApp = ''
  private textBeforeJoining = ''

  setActivityId(activityId: string) {
    // The text is remembered only when the collection changes. Setting the same id again must not
    // move the mark, or what was written since joining would look like old text.
    if (activityId !== this.activityId) this.textBeforeJoining = this.text
    this.activityId = activityId
  }

  /** A saved draft stays in its collection only if something was written for it. */
  leaveUnusedActivity() {
    // With "ab" at joining, "ab" now drops the collection and "abc" keeps it. An empty text drops
    // it in any case.
    if (!this.text || this.text === this.textBeforeJoining) this.activityId = ''
  }

  async handleThread(detail: ThreadDetail, id: string) {
    const contents = await switchHtmlToContent(detail.contentHtml)
    if (!contents) return MISSING
    const { tag_content = [], cost = 0, star = 0, activity_id = '' } = detail
    this.beginEdit(id, { ...commonFields(detail), contents, tag_content, cost, star: Number(star) })
    // A thread without a collection gives '', which also removes an id left from earlier.
    this.activityId = activity_id
    return this
  }

  protected async sendPublish() {
    // Spreading '' adds nothing, so a thread outside a collection is sent without the activity_id
    // key.
    const data = { ...this.thread, item_ids: this.apps, ...(this.activityId && { activity_id: this.activityId }) }
    const reply = await sendRequest('post', data)
    if (!checkRsp(reply)) return refused(reply.retcode)
    commitTemporaryConfig('isCreateReview', true)
    settleVotes(reply.body.threadId, this.vote_id_list)
    sendEvent(eEventType.INDEX_REFRESH_CATEGORY, this.dist_id)
    return published(getTextById('forum_post_success'), linkTo('/pages/community/community'))
  }

  protected async saveEdit() {
    const type = this.circleAppId ? 1 : 0
    const data = { ...this.thread, type, thread_id: this.articleId, item_id: this.apps, is_pub: true }
    const reply = await sendRequest('cdmAuthorThreadSave', data)
    // saved checks the reply again and deals with the refusal, so only the votes need the check
    // here.
    if (checkRsp(reply)) settleVotes(reply.body.threadId, this.vote_id_list)
    return saved(reply)
  }

  protected override get card() {
    const { star, cost, circleAppId: app_id } = this
    // Without an app, app_id is '' and app_name becomes '' too, whatever circleAppName still
    // holds.
    return { ...super.card, star, cost, app_id, app_name: app_id && this.circleAppName }
  }

  private get text() {
    // A body that counts as empty adds nothing, so its markup alone can't make the text differ
    // from the remembered one.
    return this.title + (checkConentHtmlEmpty(this.contents) ? '' : this.contentHtml)
  }

  private get apps() {
    return this.circleAppId ? [this.circleAppId] : []
  }

  private get thread() {
    const { title, contentHtml, thumbnails, tag_content, lower_age, upper_age, cost, star, tag_area } = this
    return {
      title,
      contentHtml,
      thumbnails,
      tag_content,
      lower_age,
      upper_age,
      cost,
      star,
      tag_area,
      category: this.categoryId,
      circle: this.circleId,
      thread_list: [],
    }
  }
}
