/*
 * Drives the form that creates or edits a diary book. The mode is fixed at setup and decides how
 * the form is filled, which command saves it and how the page is left. The app is loaded once the
 * form has an `app_id`, and again when a refusal concerns the course. A chosen course comes in
 * through the temporary value `course_id`.
 */
import { watch } from 'vue'
import { checkRsp, tellRefusal } from '@/core/client/requests'
import { loadOnlineApp } from '@/core/content/onlineApp'
import { noteEdit } from '@/core/content/threads/edits'
import { EditorType } from '@/core/content/writing/editorType'
import { getParamValue, getTextById } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { editBack } from '@/core/use/pageStack'
import { useChoice } from '@/core/use/useChoice'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { editorMgr, lostReply } from '@/features/publishing'
import { ask, toast } from '@/kit/overlays'
import { back, type QueryOf } from '@/kit/pages'
import { loadBook, writeEntry } from './book'
import { addBook, type BookForm, COURSE_REFUSALS, editBook, emptyForm, formOf } from './bookForm'

/** The form of a new diary book, or with `isEdit` that of the book `bookId`. */
export function useBookEditor({
  isEdit: mode,
  bookId = '',
  app_id = '',
  categoryId = '-1',
}: QueryOf<'/community/keep-diary/keep-diary'>) {
  const isEdit = mode === '1'

  const form = useRecord<BookForm>(isEdit ? loadForm : beginForm, { isForm: true })
  keepTyped('book', () => form.value)
  const outcomeOf = useOutcomeWarning(lostReply)
  // Not loaded by itself, since its id is known only when the form is there. The watcher below
  // starts it and skips an empty id.
  const app = useRecord(() => loadOnlineApp(form.value?.app_id ?? '', 1), { auto: false })
  watch(
    () => form.value?.app_id,
    (id) => id && app.refresh(),
  )

  async function loadForm() {
    const book = await loadBook(bookId)
    // MISSING and the undefined of a failed load have to pass through as they are; only a real
    // book becomes a form.
    return book === MISSING ? MISSING : book && formOf(book)
  }

  /** What was typed outlives the login that saving may ask for. */
  async function beginForm(): Promise<BookForm | typeof MISSING> {
    // Without an app there is nothing to begin a book for, which counts as missing.
    return form.value ?? (app_id ? emptyForm(app_id) : MISSING)
  }

  useChoice(
    'course_id',
    (course) => {
      // The value `false` takes the course off the form.
      form.value!.course = course || undefined
    },
    () => form.value !== undefined,
  )

  const save = oneAtATime(async () => {
    if (!form.value) return
    const shortest = await getParamValue(ParamEnum.TITLE_MIN_LENGTH)
    // The minimum itself is enough: if it were 4, a title of 3 characters would be turned down and
    // one of 4 would go on.
    if (form.value.title.length < shortest) return toast({ title: '请丰富标题' })
    await (isEdit ? saveEdit(form.value) : saveNew(form.value))
  })

  async function saveNew(filled: BookForm) {
    const reply = await outcomeOf(addBook(filled, Number(categoryId)))
    // Without a reply there is no id to write an entry for, so the form stays.
    if (!reply) return
    if (!checkRsp(reply)) return refused(reply.retcode)
    editorMgr.getEditor(EditorType.Diary).categoryId = Number(categoryId)
    // The `true` marks the first entry, for which the editor gets `isNeedNavigateBack` 0.
    await writeEntry(reply.body.id, filled.title, { categoryId }, true)
  }

  async function saveEdit(filled: BookForm) {
    const reply = await editBook(filled, bookId)
    if (!checkRsp(reply)) return refused(reply.retcode)
    noteEdit(bookId, { title: filled.title, star: filled.star, cost: filled.cost })
    await editBack()
    toast({ title: await getTextById('edit_successful') })
  }

  // A code in `COURSE_REFUSALS` loads the app again and brings its own text; for any other the
  // text is undefined. The form isn't touched.
  function refused(code: number) {
    if (COURSE_REFUSALS[code]) void app.refresh()
    return tellRefusal(code, COURSE_REFUSALS[code])
  }

  // A new book is left without a question. An edit asks first, unless there is no form to lose,
  // and the page stays when the user declines.
  async function leave() {
    if (!isEdit) await back()
    else if (!form.value || (await ask(await getTextById('feed_sure_noedit'), '是', '否'))) await editBack()
  }

  return { isEdit, form, app, save, leave }
}
