/*
 * Holds one day of a diary book while it is written or edited, and turns it into requests. An
 * existing day is fetched, converted from HTML to content items and put into the draft; publishing
 * and saving then send one shared record, under separate commands. Replies become outcomes, with
 * the taken date as a case of its own.
 */
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { errorCode } from '@/core/server/errorCode'
import { getTextById } from '@/core/tables/dataMgr'
import { switchHtmlToContent } from '../contentBlocks'
import { incomplete, type Outcome, published, refused, saved } from '../outcome'
import { CEditor } from './editor'
import { EditorType } from './editorType'

interface DiaryDetail {
  book_id: string
  date: number
  title: string
  content_html: string
}

/** One day in a diary book. */
export class CDiaryEditor extends CEditor {
  readonly type = EditorType.Diary
  protected override readonly needsContent = true
  bookid = ''
  /**
   * Goes into the address of the book's page but not into the record that is sent.
   */
  book_title = ''
  /** The number of the day in the book */
  date = 1

  /** The page of the diary book */
  get bookPage() {
    const { bookid, book_title, categoryId, tag_content } = this
    const book = `book_id=${bookid}&book_title=${book_title}`
    const tags = JSON.stringify(tag_content)
    return `/community/diary-detail/diary-detail?${book}&categoryId=${categoryId}&tagContent=${tags}`
  }

  async handleEditorArticle(diary_id: string) {
    const { data } = await sendRequest<DiaryDetail>(command.diaryDetail, { diary_id })
    // A refused reply is not converted. Both failures end in null before the draft is touched, so
    // what it held stays.
    const contents = checkRsp(data) && (await switchHtmlToContent(data.body.content_html))
    if (!contents) return null
    const { book_id, date, title } = data.body
    // Only the title and contents pass through beginEdit; the fields of this class follow by hand.
    this.beginEdit(diary_id, { title, contents })
    this.bookid = book_id
    this.book_title = title
    this.date = date
    return this
  }

  protected async sendPublish() {
    const { data } = await sendRequest(command.diaryAdd, this.entry)
    return checkRsp(data)
      ? published(getTextById('evaluating_post_success'), this.bookPage)
      : this.refused(data.retcode)
  }

  protected async saveEdit() {
    const { data } = await sendRequest(command.diaryEdit, this.entry)
    return checkRsp(data) ? saved(data) : this.refused(data.retcode)
  }

  private refused(code: number): Outcome {
    // The bare call is the imported function, not this method of the same name.
    return code === errorCode.ERR_HAVE_DIARY_DATE ? incomplete('该日期已发表过日记，无法选择') : refused(code)
  }

  private get entry() {
    const { articleId: id, title, contentHtml: content_html, thumbnails: pic_list, bookid, date } = this
    return { id, title, content_html, pic_list, bookid, date, is_draft: 0 }
  }
}
