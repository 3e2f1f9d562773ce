/*
 * Loads a diary book and pages through its entries. The entries don't start by themselves: a
 * watcher on the book's record refreshes them and then asks for the author's children. A change of
 * order starts the list again and leaves the book alone.
 */
import { ref, watch } from 'vue'
import { requestBody } from '@/core/client/requests'
import type { AuthorInfo } from '@/core/content/records'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { loadBook } from './book'

const PAGE_SIZE = 10

/** A diary book, loaded anew at every show, and its entries, loaded anew whenever the book is. */
export function useBook(book_id: string) {
  const book = useRecord(() => loadBook(book_id), { everyShow: true })
  /** Those of the author */
  const children = ref<AuthorInfo['children']>()
  const isDesc = ref(false)
  const total = ref(0)

  const entries = usePagedList({
    forEverybody: true,
    auto: false,
    async load(anchor) {
      const query = { book_id, page_size: PAGE_SIZE, is_desc: Number(isDesc.value), anchor }
      const page = await requestBody('diaryList', query)
      // A failed request leaves `total` as it was.
      if (!page) return
      total.value = page.total_num
      // An empty page ends the list just as the anchor '0' does.
      return { items: page.list, anchor: page.anchor, ended: !page.list.length || page.anchor === '0' }
    },
  })

  // A failure stays silent and leaves `children` empty, so the next load of the book asks again.
  async function loadChildren(author_id: string) {
    children.value = (await requestBody('myInfo', { author_id }, { showError: false }))?.children
  }

  watch(isDesc, () => entries.restart())
  watch(
    () => book.value,
    async (loaded) => {
      if (!loaded) return
      // A refresh and not a restart, so that a reader who had twenty entries gets twenty back.
      await entries.refresh()
      if (!children.value) void loadChildren(loaded.author_info.uid)
    },
  )

  return { book, children, entries, total, isDesc }
}
