import { eEventType, sendEvent } from '@/core/base/customEvent'
import { checkRsp, errorCode, sendRequest } from '@/core/client/requests'
import { threadItemType } from '@/core/content/enums'
import type { ThreadDetail } from '@/core/content/records'
import { EditorType } from '@/core/content/writing/editorType'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getTextById } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import { linkTo } from '@/kit/pages'
import { settleVotes } from '../../vote/voteMgr'
import { checkConentHtmlEmpty, switchHtmlToContent } from '../contentBlocks'
import { CEditor } from '../draft'
import { published, refused, saved } from '../outcome'
import { commonFields } from './threadFields'

/** A thread in a circle, perhaps with a rating of the circle's app. */
export class CPostEditor extends CEditor {
  readonly type = EditorType.Post
  /** The essay collection that it takes part in */
  activityId = ''
  /** The goods that it is about, and the education app that the goods belongs to */
  goodsId = ''
  goodsName = ''
  goodsType = 0
  parentApp = ''
  /** What the user has come to write about, until that is sent or its page closes */
  private occasion: Partial<CPostEditor> = {}
  private textBeforeJoining = ''
  private textBeforeGoods = ''

  setActivityId(activityId: string) {
    if (activityId !== this.activityId) this.textBeforeJoining = this.text
    this.comeFor({ activityId })
  }

  /** For a page that has the user write about a goods */
  setGoods({ id, name, parentApp }: { id: string; name: string; parentApp: string }) {
    if (id !== this.goodsId) this.textBeforeGoods = this.text
    this.comeFor({ goodsId: id, goodsName: name, parentApp })
  }

  private comeFor(occasion: Partial<CPostEditor>) {
    Object.assign(this, occasion, { occasion })
  }

  override beginAnew() {
    const { occasion } = this
    super.beginAnew()
    this.comeFor(occasion)
  }

  /** A saved draft stays in its collection, and with its goods, only if something was written for them. */
  dropUnusedOccasion() {
    this.occasion = {}
    if (!this.text || this.text === this.textBeforeJoining) this.activityId = ''
    if (!this.text || this.text === this.textBeforeGoods) this.goodsId = ''
  }

  async handleThread(detail: ThreadDetail, id: string) {
    const contents = await switchHtmlToContent(detail.contentHtml)
    if (!contents) return MISSING
    const { tag_content = [], cost = 0, star = 0, activity_id = '' } = detail
    this.beginEdit(id, { ...commonFields(detail), contents, tag_content, cost, star: Number(star) })
    this.activityId = activity_id
    const goods = detail.items.find(({ type }) => type === threadItemType.goods)
    this.goodsId = goods?.item_id ?? ''
    this.goodsName = goods?.item_title ?? ''
    return this
  }

  protected async sendPublish() {
    this.occasion = {}
    const data = { ...this.thread, item_ids: this.items, ...(this.activityId && { activity_id: this.activityId }) }
    const reply = await sendRequest('post', data)
    if (!checkRsp(reply)) {
      // Nobody sees the goods on the post page to take it out, so the next try goes without it.
      if (reply.retcode === errorCode.ERR_THREAD_INSERT_INFO_NOT_SALE) this.goodsId = ''
      return refused(reply.retcode)
    }
    commitTemporaryConfig('isCreateReview', true)
    settleVotes(reply.body.threadId, this.vote_id_list)
    sendEvent(eEventType.INDEX_REFRESH_CATEGORY, this.dist_id)
    return published(getTextById('forum_post_success'), linkTo('/pages/community/community'))
  }

  protected async saveEdit() {
    const type = this.items.length ? 1 : 0
    const data = { ...this.thread, type, thread_id: this.articleId, item_id: this.items, is_pub: true }
    const reply = await sendRequest('cdmAuthorThreadSave', data)
    if (checkRsp(reply)) settleVotes(reply.body.threadId, this.vote_id_list)
    return saved(reply)
  }

  protected override get card() {
    const { star, cost, circleAppId: app_id } = this
    return { ...super.card, star, cost, app_id, app_name: app_id && this.circleAppName }
  }

  private get text() {
    return this.title + (checkConentHtmlEmpty(this.contents) ? '' : this.contentHtml)
  }

  private get items() {
    return [this.circleAppId, this.goodsId].filter(Boolean)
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
