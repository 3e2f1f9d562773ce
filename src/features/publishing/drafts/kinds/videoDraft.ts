/*
 * Publishes a thread made of one video, or saves changes to it. handleThread needs no conversion
 * of a text, so unlike the other kinds it returns at once and can't end in MISSING. Both commands
 * send the thread getter; the edit adds empty text fields to it, as its command is the one that
 * threads with a text use too.
 */
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { checkRsp, sendRequest } from '@/core/client/requests'
import type { ThreadDetail } from '@/core/content/records'
import { EditorType } from '@/core/content/writing/editorType'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getTextById } from '@/core/tables/dataMgr'
import { CEditor } from '../draft'
import { published, refused } from '../outcome'
import { commonFields } from './threadFields'

/** A thread that is one video. */
export class CVideoEditor extends CEditor {
  readonly type = EditorType.Video
  /** The stored path */
  cover = ''
  videoId = ''

  handleThread(detail: ThreadDetail, id: string) {
    this.beginEdit(id, commonFields(detail))
    this.cover = detail.cover ?? ''
    this.videoId = detail.video_id ?? ''
    return this
  }

  protected async sendPublish() {
    const reply = await sendRequest('postVideoThread', this.thread)
    if (!checkRsp(reply)) return refused(reply.retcode)
    commitTemporaryConfig('isCreateReview', true)
    sendEvent(eEventType.INDEX_REFRESH_CATEGORY, this.dist_id)
    return published(getTextById('forum_post_success'))
  }

  protected async saveEdit() {
    const withoutText = { contentHtml: '', thumbnails: [], item_id: [], thread_list: [], cost: 0, star: 0 }
    // withoutText comes after the thread fields and would win over them if a key were in both.
    const thread = { ...this.thread, ...withoutText, type: 2, thread_id: this.articleId, is_pub: true }
    const reply = await sendRequest('cdmAuthorThreadSave', thread)
    // The next page is left at '', so success leads to the page below the editor rather than
    // through editBackUrl, as saved would do.
    return checkRsp(reply) ? published('修改成功') : refused(reply.retcode)
  }

  protected override get card() {
    // This replaces the inherited card instead of extending it: a video has only its title and
    // cover to show.
    return { title: this.title, cover: this.cover }
  }

  private get thread() {
    const { title, cover, videoId: video_id, lower_age, upper_age, circleId: circle, tag_area } = this
    // The category is fixed at -1, so a draft with categoryId 5 still sends -1.
    return { title, cover, video_id, lower_age, upper_age, circle, tag_area, category: -1 }
  }
}
