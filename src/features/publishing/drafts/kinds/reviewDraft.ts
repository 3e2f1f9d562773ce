/*
 * Publishes a review of one goods, or loads one and saves changes to it. Both ways start from the
 * review getter and differ in the command and in thread_id, which is empty for a new review. After
 * a new one is accepted, a copy with its author's details is put into the temporary config. That
 * copy is built from the draft's own fields, so it has to be made before the draft is emptied.
 */
import { checkRsp, sendRequest } from '@/core/client/requests'
import { threadItemType } from '@/core/content/enums'
import { getUserInfos } from '@/core/content/people/social'
import type { ThreadDetail } from '@/core/content/records'
import { EditorType } from '@/core/content/writing/editorType'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { userInfo } from '@/core/session/userInfo'
import { getTextById } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import type { PublishedThread } from '../../records'
import { switchHtmlToContent } from '../contentBlocks'
import { CEditor } from '../draft'
import { published, refused, saved } from '../outcome'
import { commonFields } from './threadFields'

/** A thread about one goods. */
export class CReviewEditor extends CEditor {
  readonly type = EditorType.Review
  goodsId = ''
  goodsName = ''

  override get hasPlace() {
    // A review has no place to choose, neither when new nor under edit.
    return false
  }

  async handleThread(detail: ThreadDetail, id: string) {
    const contents = await switchHtmlToContent(detail.contentHtml)
    if (!contents) return MISSING
    const { title, lower_age, upper_age } = commonFields(detail)
    this.beginEdit(id, { title, lower_age, upper_age, contents })
    // If a thread lists several goods, the last one counts. If it lists none, both fields become
    // '' and the review getter sends an empty item_id list.
    const goods = detail.items.findLast(({ type }) => type === threadItemType.goods)
    this.goodsId = goods?.item_id ?? ''
    this.goodsName = goods?.item_title ?? ''
    return this
  }

  protected async sendPublish() {
    const data = { ...this.review, thread_id: '' }
    const reply = await sendRequest('shopPostReview', data)
    if (!checkRsp(reply)) return refused(reply.retcode)
    // This is awaited before the outcome is returned, so the copy is ready by the time the
    // editor's page is left.
    await this.cachePostReview(reply.body)
    return published(getTextById('evaluating_post_success'))
  }

  protected async saveEdit() {
    // The later keys add to the shared fields; the tags are sent with an edit only, as sendPublish
    // leaves them out.
    const data = { ...this.review, thread_id: this.articleId, tag_content: this.tag_content }
    const reply = await sendRequest('cdmAuthorThreadSave', data)
    return saved(reply)
  }

  private get review() {
    const { title, contentHtml, thumbnails, lower_age, upper_age } = this
    return {
      title,
      contentHtml,
      thumbnails,
      lower_age,
      upper_age,
      category: this.categoryId,
      type: 1,
      is_pub: true,
      item_id: this.goodsId ? [this.goodsId] : [],
      cost: 0,
      thread_list: [],
    }
  }

  /** Leaves the review for the page of the goods, which puts it on top of its list. */
  private async cachePostReview({ threadId, timestamp }: PublishedThread) {
    const [author_info] = await getUserInfos([userInfo.getUid ?? ''])
    // Without the author's details no copy is stored and the config keeps what it had. The review
    // itself is published all the same.
    if (!author_info) return
    // The likes and comments start at 0 because the review has only just been accepted.
    commitTemporaryConfig('cachePostReview', {
      threadId,
      timestamp,
      author_info,
      title: this.title,
      thumbnails: this.thumbnails,
      category: this.categoryId,
      item_id: this.goodsId,
      comments: 0,
      likes: 0,
      tag_dist: [],
      tag_school: [],
    })
  }
}
