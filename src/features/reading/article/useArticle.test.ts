/*
 * Tests how a page finds, loads and gives up its article through `useArticle`. The `open` helper
 * sets the answers and the query, then waits for the record to settle, and returns the server too,
 * so that a test can read the requests or change the answers. The user is set up once for all
 * tests, while the mocks are cleared before each because calls of `back` are counted.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { ref } from 'vue'
import { errorCode } from '@/core/client/requests'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { back, type Query, usePage } from '@/kit/pages'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { testBook } from '@/testing/testArticle'
import { actAs } from '@/testing/user'
import { articleIdOf, useArticle } from './useArticle'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), back: vi.fn(), usePage: vi.fn() }))

beforeAll(() => void actAs())
beforeEach(() => void vi.clearAllMocks())

async function open(options: Query, answers: Answers) {
  const server = fakeServer(answers)
  // The page counts as active, without which a deleted article would not lead back.
  vi.mocked(usePage).mockReturnValue({ options, active: ref(true) } as ReturnType<typeof usePage>)
  const { record } = useArticle()
  // No test starts the first load, as `useArticle` does so by itself; it is over once the state is
  // no longer 'loading'.
  await vi.waitFor(() => expect(record.state).not.toBe('loading'))
  return { record, server }
}

// With a `scene` the `id` is ignored: 'u7%26t2' gives 't2', and a scene without a second value or
// with a malformed escape gives ''.
it.each<[Query, string]>([
  [{ id: 't1' }, 't1'],
  [{ id: 't1', scene: 'u7%26t2' }, 't2'],
  [{ id: 't1', scene: 'u7' }, ''],
  [{ scene: '%E0%A4%A' }, ''],
])('%o names the article "%s"', (query, id) => {
  expect(articleIdOf(query)).toBe(id)
})

const diary = { id: 'd1', form: 'diary', bid: 'd9', category: '14', circle_id: 'c1', is_desc: '0' }
const { id: _, ...book } = testBook

// The entry's own book 'd8' goes before the 'd9' of the query, which serves only when the entry
// names none.
it.each([
  ['its own', 'd8', 'd8'],
  ['that of the query', undefined, 'd9'],
])('an entry comes with a book: %s', async (_, diarybook_id, bookId) => {
  const entry = { diarybook_id, content_html: '[]', likes: 3, is_fav: 1, title: '第一天', circle: '睡前' }
  const { record, server } = await open(diary, { diaryDetail: entry, dirayBookDetail: book })
  expect(server.sent('diaryDetail')).toEqual([{ diary_id: 'd1', circle_id: 'c1', is_desc: 0 }])
  expect(server.sent('dirayBookDetail')).toEqual([{ book_id: bookId }])
  expect(record.value).toMatchObject({
    title: '第一天',
    contentHtml: '[]',
    like_count: 3,
    is_collect: 1,
    category: '14',
    author_info: book.author_info,
    book: { id: bookId },
  })
})

it.each([
  ['a thread', { id: 't1' }],
  ['an entry', diary],
])('leaves the page of %s that was deleted, and lets one try again after other failures', async (_, query) => {
  // A thread and an entry are loaded by different commands, so both refuse with the same code and
  // one helper fits either case.
  const refusing = (code: number) => open(query, { viewThread: refusal(code), diaryDetail: refusal(code) })
  await refusing(errorCode.ERR_TARGET_DELETED)
  expect(back).toHaveBeenCalledExactlyOnceWith()
  // The deleted article's id is left for the list before the page closes.
  expect(getTemporaryConfig('deletAnswers')?.id, 'for the list to drop its card').toBe(query.id)
  expect((await refusing(errorCode.ERR_THREAD_NOT_EXIST)).record.state).toBe('missing')

  // A code that doesn't mean the article is gone gives 'failed' instead of 'missing'.
  const { record, server } = await refusing(99)
  expect(record.state).toBe('failed')
  // An entry needs its book answered as well, or the second try would fail again. Its answer names
  // no book, so 'd9' from the query is used.
  server.answer({ viewThread: { title: '标题' }, diaryDetail: { title: '标题' }, dirayBookDetail: book })
  await record.refresh()
  expect(record.value?.title).toBe('标题')
})
