/*
 * Publishes a new day of a diary book, or loads a day that exists and saves changes to it.
 * handleEditorArticle fills the draft through beginEdit and then sets the fields that only a diary
 * has. sendPublish and saveEdit both send what the entry getter builds, so a new and a changed day
 * have the same shape. Both hand a refusal to the class's own refused, which sets a taken date
 * apart from the other codes.
 */
import { sendOnce } from '@/core/client/once'
import { checkRsp, sendRequest } from '@/core/client/requests'
import { EditorType } from '@/core/content/writing/editorType'
import { errorCode } from '@/core/server/errorCode'
import { getTextById } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import { linkTo } from '@/kit/pages'
import type { NewDiaryEntry } from '../../records'
import { switchHtmlToContent } from '../contentBlocks'
import { CEditor } from '../draft'
import { fetchItem } from '../fetchItem'
import { incomplete, type Outcome, published, refused, saved } from '../outcome'

/** One day in a diary book. */
export class CDiaryEditor extends CEditor {
  readonly type = EditorType.Diary
  protected override readonly needsContent = true
  bookid = ''
  book_title = ''
  /** The number of the day in the book */
  date = 1
  /** The day that the writer has set; 0 while it is the one after the last */
  chosenDate = 0

  /** The page of the diary book */
  get bookPage() {
    const { bookid, categoryId } = this
    // A link is one text, which an "&" in a value would cut.
    const book_title = encodeURIComponent(this.book_title)
    // An empty tag list becomes %5B%5D, and a book title "A&B" becomes A%26B.
    const tagContent = encodeURIComponent(JSON.stringify(this.tag_content))
    return linkTo('/community/diary-detail/diary-detail', { book_id: bookid, book_title, categoryId, tagContent })
  }

  async handleEditorArticle(diary_id: string) {
    const item = await fetchItem('diaryDetail', { diary_id })
    // No item and MISSING go to the caller as they are. beginEdit runs only after both checks, so
    // a failed load leaves the current draft alone.
    if (!item || item === MISSING) return item
    const contents = await switchHtmlToContent(item.content_html)
    if (!contents) return MISSING
    const { book_id, date, title } = item
    this.beginEdit(diary_id, { title, contents })
    this.bookid = book_id
    this.book_title = title
    this.date = date
    return this
  }

  protected async sendPublish() {
    const reply = await sendOnce('diaryAdd', this.entry, { codes: [errorCode.ERR_HAVE_DIARY_DATE] })
    return checkRsp(reply)
      ? published(getTextById('evaluating_post_success'), this.bookPage)
      : this.refused(reply.retcode)
  }

  protected async saveEdit() {
    const reply = await sendRequest('diaryEdit', this.entry)
    // The reply is checked before saved sees it: saved would answer a taken date through the
    // shared refused, without the message about the date.
    return checkRsp(reply) ? saved(reply) : this.refused(reply.retcode)
  }

  private async refused(code: number): Promise<Outcome> {
    // Without "this", refused is the imported function and not this method. Either way the page
    // stays open, so the writer can pick another day.
    return code === errorCode.ERR_HAVE_DIARY_DATE ? incomplete('该日期已发表过日记，无法选择') : refused(code)
  }

  private get entry(): NewDiaryEntry {
    const { articleId: id, title, contentHtml: content_html, thumbnails: pic_list, bookid, date } = this
    return { id, title, content_html, pic_list, bookid, date, is_draft: 0 }
  }
}
