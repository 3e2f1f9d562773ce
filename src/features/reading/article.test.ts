/*
 * Exercises `useArticle` with a mocked page and a fake server. The `open` helper sets the answers,
 * makes `usePage` return the wanted query, creates the page's state and waits for one load. The
 * tests then compare the article, the problem and the requests with what a thread or a diary entry
 * should give. Calls of `back` are counted, so the mocks are cleared before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ref } from 'vue'
import { command, errorCode } from '@/core/server/client'
import { back, type Query, usePage } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { testArticle, testBook } from '@/testing/testArticle'
import { articleIdOf, useArticle } from './article'

vi.mock('@/kit/io/http')
vi.mock('@/core/server/errorText')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), back: vi.fn(), usePage: vi.fn() }))

beforeEach(() => void vi.clearAllMocks())

async function open(options: Query, answers: Parameters<typeof fakeServer>[0]) {
  const arrived = fakeServer(answers)
  // `active` has to be true here, since a deleted article closes its page only while that page is
  // active.
  vi.mocked(usePage).mockReturnValue({ options, active: ref(true) } as ReturnType<typeof usePage>)
  const page = useArticle()
  await page.loadArticle()
  // The requests are copied once the first load is over, so those of a later `loadArticle` don't
  // show up in `sent`.
  return { ...page, sent: arrived.map(([path, , data]) => [path, data]) }
}

// A `scene` wins over `id`, even when it yields nothing. 'u7%26t2' decodes to 'u7&t2', whose
// second value is 't2'; 'u7' has no second value, and the last one is malformed, so decoding
// throws and '' comes back.
it.each<[Query, string]>([
  [{ id: 't1' }, 't1'],
  [{ id: 't1', scene: 'u7%26t2' }, 't2'],
  [{ id: 't1', scene: 'u7' }, ''],
  [{ scene: '%E0%A4%A' }, ''],
])('%o names the article "%s"', (query, id) => {
  expect(articleIdOf(query)).toBe(id)
})

const { diaryDetail, dirayBookDetail, viewThread } = command
const diary = { id: 'd1', form: 'diary', bid: 'd9', category: '14', circle_id: 'c1', is_desc: '0' }
/**
 * The book is answered without its id, so the id expected below has to come from the entry or from
 * the query.
 */
const { id: _, ...book } = testBook

it.each([
  ['its own', 'd8', 'd8'],
  ['that of the query', undefined, 'd9'],
])('an entry comes with a book: %s', async (_, diarybook_id, bookId) => {
  const entry = { diarybook_id, content_html: '[]', likes: 3, is_fav: 1, title: '第一天', circle: '睡前' }
  const { article, sent } = await open(diary, {
    [diaryDetail]: () => ({ retcode: 0, body: entry }),
    [dirayBookDetail]: () => ({ retcode: 0, body: book }),
  })
  expect(sent).toEqual([
    [diaryDetail, { diary_id: 'd1', circle_id: 'c1', is_desc: 0 }],
    [dirayBookDetail, { book_id: bookId }],
  ])
  expect(article.value).toMatchObject({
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
  ['a thread', { id: 't1' }, viewThread],
  ['an entry', diary, diaryDetail],
])('leaves the page of %s that was deleted, and lets one try again after other failures', async (_, query, path) => {
  const deleted = await open(query, { [path]: () => ({ retcode: errorCode.ERR_TARGET_DELETED }) })
  expect([deleted.problem.value, vi.mocked(back).mock.calls]).toEqual([undefined, [[]]])
  const unknown = await open(query, { [path]: () => ({ retcode: errorCode.ERR_THREAD_NOT_EXIST }) })
  expect(unknown.problem.value).toBe('missing')

  // The answer reads this variable on each request, so one page can fail first and succeed on the
  // next try.
  let reply = { retcode: 99 }
  const { article, problem, loadArticle } = await open(query, { [path]: () => reply })
  expect(problem.value).toBe('failed')
  // The body is spread in because `reply` is typed with a `retcode` alone, and a literal `body`
  // would be an excess property.
  reply = { retcode: 0, ...{ body: testArticle() } }
  await loadArticle()
  expect([problem.value, article.value?.title]).toEqual([undefined, '标题'])
})
