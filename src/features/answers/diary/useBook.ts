import { ref, watch } from 'vue'
import { requestBody } from '@/core/client/requests'
import type { DiaryInfo } from '@/core/content/diaries/records'
import type { AuthorInfo } from '@/core/content/records'
import { type PagedList, usePagedList } from '@/core/use/lists/usePagedList'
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

  const entries: PagedList<DiaryInfo> = usePagedList({
    // A refresh brings back as many entries as there were, so that the reader keeps the place.
    load: (anchor, page) => loadEntries(anchor, page === 1 ? entries.items.length : 0),
    auto: false,
  })

  async function loadEntries(from: string, atLeast: number) {
    const query = { book_id, page_size: PAGE_SIZE, is_desc: Number(isDesc.value) }
    const items: DiaryInfo[] = []
    let anchor = from
    while (true) {
      const page = await requestBody('diaryList', { ...query, anchor })
      if (!page) return
      items.push(...page.list)
      anchor = page.anchor
      total.value = page.total_num
      const ended = !page.list.length || anchor === '0'
      if (ended || items.length >= atLeast) return { items, anchor, ended }
    }
  }

  async function loadChildren(author_id: string) {
    children.value = (await requestBody('myInfo', { author_id }, { showError: false }))?.children
  }

  watch(isDesc, () => entries.restart())
  watch(
    () => book.value,
    async (loaded) => {
      if (!loaded) return
      await entries.refresh()
      if (!children.value) void loadChildren(loaded.author_info.uid)
    },
  )

  return { book, children, entries, total, isDesc }
}
