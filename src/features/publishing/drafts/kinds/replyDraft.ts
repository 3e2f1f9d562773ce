import { eEventType, sendEvent } from '@/core/base/customEvent'
import { checkRsp, sendRequest, tellRefusal } from '@/core/client/requests'
import { EditorType } from '@/core/content/writing/editorType'
import { errorCode } from '@/core/server/errorCode'
import { sensitiveWords } from '@/core/tables/texts'
import { MISSING } from '@/core/use/useRecord'
import { switchHtmlToContent } from '../contentBlocks'
import { CEditor } from '../draft'
import { type Outcome, published, STAY, toastLater } from '../outcome'

interface Floor {
  commentId: string
  contentHtml: string
}

interface NewReply {
  thread_id: string
  /** The floor that it answers, '' for the thread */
  ref_id: string
  text?: string
}

const GIVE_UP: Outcome = { isPublished: false, nextPage: '' }

/** A floor under a thread. */
export class CReplyEditor extends CEditor {
  readonly type = EditorType.Reply
  protected override readonly needsContent = true
  thread_id = ''
  ref_id = ''
  /** A picture of the phone that the post page is to add */
  selectImage = ''
  /** Whether the post page is to add the video chosen in the video picker */
  selectVideo = false
  /** The floor that the post page is about to edit: a floor can't be fetched */
  floor?: Floor

  /** Begins a new floor. */
  start({ thread_id, ref_id, text = '' }: NewReply) {
    this.clear()
    this.thread_id = thread_id
    this.ref_id = ref_id
    this.contents = text ? [{ type: 'text', data: text }] : []
    this.selectImage = ''
    this.selectVideo = false
  }

  async handleEditorArticle(commentId: string) {
    const { floor } = this
    this.floor = undefined
    const contents = floor?.commentId === commentId && (await switchHtmlToContent(floor.contentHtml))
    if (!contents) return MISSING
    this.beginEdit(commentId, { contents })
    return this
  }

  protected async sendPublish() {
    const { ref_id: rel_id, contentHtml, thread_id } = this
    const reply = await sendRequest('postThreadReply', { rel_id, contentHtml, thread_id })
    if (!checkRsp(reply)) return this.refused(reply.retcode)
    sendEvent(eEventType.POST_THREAD_REPLY, reply.body.comment)
    return published('回复成功')
  }

  protected async saveEdit() {
    const { articleId: comment_id, contentHtml } = this
    const reply = await sendRequest('eidtThreadReply', { comment_id, contentHtml })
    if (!checkRsp(reply)) return this.refused(reply.retcode)
    sendEvent(eEventType.EDIT_THREAD_REPLY, contentHtml)
    return published('回复成功')
  }

  /** What can never be saved is given up: the post page closes. */
  private async refused(code: number): Promise<Outcome> {
    switch (code) {
      case errorCode.ERR_USER_FORBID: // The request client has told the user of being muted.
        return GIVE_UP
      case errorCode.ERR_THREAD_REPLY_ESSENCE_NO_UPDATE:
        toastLater('精彩回帖不可编辑')
        return GIVE_UP
      default:
        await tellRefusal(code, await sensitiveWords())
        return STAY
    }
  }
}
