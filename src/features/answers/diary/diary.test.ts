/*
 * Runs the diary book page and its editor against a fake server. The tests hold that a refresh
 * keeps the reading depth, that an edit sends untouched fields along, that nothing is sent without
 * a form, and that a refusal about the course keeps what was typed. The last one checks how areas
 * are named.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import type { DiaryBookInfo } from '@/core/content/diaries/records'
import { toast } from '@/kit/overlays'
import type { Query } from '@/kit/pages'
import { type Answers, fakeServer, offline, refusal, type Sketch } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { areaText } from './bookForm'
import { useBook } from './useBook'
import { useBookEditor } from './useBookEditor'

vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), toast: vi.fn() }))
// `back` and `replace` do nothing here, while the rest of the module stays real.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), back: vi.fn(), replace: vi.fn() }))

// The calls of one test must not count in the next, since the toasts are checked by their last
// call.
beforeEach(() => void vi.clearAllMocks())

/**
 * The area has a province and no city, which is why the edit below expects 0 in the second place.
 */
const BOOK: Sketch<DiaryBookInfo> = {
  ...{ title: '我们的共读日记', app_id: 'a1', star: 7, cost: 1999, circle_list: ['c1'] },
  author_info: { uid: 'u1' },
  tag_others: { lower_age: 3, upper_age: 9 },
  areas: [{ id: '31', name: '上海市' }],
}

it('brings back as many entries as were read, though the children of the author fail to load', async () => {
  // The entries d0 to d34. The fake list reads this variable at each request, so a later
  // assignment changes what the server gives.
  let ids = Array.from({ length: 35 }, (_, place) => `d${place}`)
  fakeServer({
    dirayBookDetail: BOOK,
    myInfo: offline,
    // The anchor is the offset of the next page: '10' gives d10 to d19 and the anchor '20'.
    diaryList: ({ anchor }) => ({
      list: ids.slice(Number(anchor), Number(anchor) + 10).map((id) => ({ id })),
      anchor: String(Number(anchor) + 10),
      total_num: ids.length,
    }),
  })
  const { book, entries, total } = useOnPage(() => useBook('d30'))
  await vi.waitFor(() => expect(entries.state).toBe('more'))
  // Two pages are read now, d0 to d19.
  await entries.more()

  // The entry goes from the part already read, so the refresh has to reach d20 to bring back
  // twenty.
  ids = ids.filter((id) => id !== 'd15')
  await book.refresh()
  await vi.waitFor(() => expect([total.value, entries.state]).toEqual([34, 'more']))
  expect(entries.items.map(({ id }) => id)).toEqual(ids.slice(0, 20))
})

async function openEditor(query: Query, answers: Answers) {
  // `answers` is spread last, so that a test can replace the default app.
  const server = fakeServer({ shopOnlineAppDetail: { grade_final: 9.4, items: [] }, ...answers })
  const editor = useOnPage(() => useBookEditor(query))
  await vi.waitFor(() => expect([editor.form.state, editor.app.state]).not.toEqual(['loading', 'loading']))
  return { ...editor, server }
}

it('saves an edit with all that the author left alone', async () => {
  const { save, server } = await openEditor(
    { isEdit: '1', bookId: 'd30' },
    { dirayBookDetail: BOOK, diaryBookEdit: {} },
  )
  // Two calls at once have to end in a single request, because `save` runs one at a time; the list
  // expected below has one entry.
  await Promise.all([save(), save()])
  expect(server.sent('diaryBookEdit')).toMatchObject([
    { id: 'd30', star: 7, cost: 1999, circle: 'c1', lower_age: 3, upper_age: 9, tag_area: ['31', 0] },
  ])
})

it('has nothing to save while the book has failed to load', async () => {
  const { form, save, server } = await openEditor({ isEdit: '1', bookId: 'd30' }, { dirayBookDetail: offline })
  await save()
  // The failed load leaves the form without a value, so `save` returns before it sends anything.
  expect([form.state, server.sent('diaryBookEdit')]).toEqual(['failed', []])
})

it.each([
  [errorCode.ERR_CLASS_AVAIABLE, '请选择商品'],
  [errorCode.ERR_ITEM_BEEN_REMOVE, '该商品已下架，请重新选择商品'],
  [errorCode.ERR_CLASS_HAVE_DIARY_BOOK, '该课程下已有日记本'],
])('keeps the form and loads the courses again after the code %i', async (code, title) => {
  const { form, save, server } = await openEditor({ app_id: 'a1' }, { diaryBookAdd: refusal(code) })
  form.value!.title = '我们的共读日记'
  await save()
  expect(toast).toHaveBeenLastCalledWith({ title })
  // The app is asked for once when the form gets its `app_id` and once more after the refusal.
  await vi.waitFor(() => expect(server.sent('shopOnlineAppDetail')).toHaveLength(2))
  expect(form.value?.title).toBe('我们的共读日记')
})

it.each([
  [{}, ''],
  [{ province: { id: 44, name: '广东省' } }, '广东省'],
  [{ province: { id: 44, name: '广东省' }, city: { id: 0, name: '全部' } }, '广东省-全部'],
])('names the area %o "%s"', (area, text) => {
  expect(areaText(area)).toBe(text)
})
