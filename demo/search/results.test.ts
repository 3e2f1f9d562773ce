/*
 * Tests the searches together through their commands, as a signed-in parent would use them. One
 * helper sends a word to six searches, and another reduces the answers to the names of the lists
 * that have rows. The tests then check that hot words lead somewhere, that further pages have
 * rows, that a forbidden word is refused, and that threads appear and vanish.
 */
import { expect, test } from 'vitest'
import { HotSearchType } from '../../src/components/bars/search-entry/hotSearchType.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { userByPhone } from '../account/users.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { publish } from '../publishing/writing.ts'

const ALL_GOODS = { search_type: 1, category: -1, sub_cate: -1, sort: '', is_desc: 1, page_size: 10 } as const
/**
 * Empty tags and, above, an empty sort leave the choice to the search word alone.
 */
const TAGS = { subject_tag: '', subject_sec_tag: '', class_first_tag: '', class_sec_tag: '' }
const ALL_APPS = { ...TAGS, sort: '', is_first: 0, search_type: 0 } as const

/**
 * The same anchor goes to all six searches, though each pages through its own list. An empty one
 * asks for the first page.
 */
async function search(word: string, anchor = '') {
  const token = await signIn(PARENT)
  const page = { search_key: word, anchor }
  return {
    goods: await send('shopItemSearch', { ...ALL_GOODS, key_words: word, anchor }, token),
    apps: await send('queryOnlieApp', { ...ALL_APPS, age_range: [], keyword: word, anchor }, token),
    circles: await send('cmdSearchCircle', { ...page, limit: 10 }, token),
    content: await send('cmdSearchContentList', page, token),
    videos: await send('cmdSearchVideoThreadList', page, token),
    users: await send('searchUser', page, token),
  }
}

/** The names of the lists in which the word has rows on that page */
async function listsWith(word: string, anchor = '') {
  const { goods, apps, circles, content, videos, users } = await search(word, anchor)
  const rows = {
    goods: goods.body.item_list,
    apps: apps.body.list,
    circles: circles.body.circle_list,
    content: content.body.content_list,
    videos: videos.body.thread_list,
    users: users.body.user_list,
  }
  // A list that is absent from an answer counts as one without rows.
  return Object.entries(rows).flatMap(([name, list]) => (list?.length ? [name] : []))
}

// Ties each type of hot words to the list that its page shows, so a hot word added without
// matching demo content fails here.
test.each([
  [HotSearchType.homePage, 'content'],
  [HotSearchType.market, 'goods'],
  [HotSearchType.app, 'apps'],
  [HotSearchType.forum, 'circles'],
])('every hot word of type %i finds %s', async (type, list) => {
  // The soft check goes on after a failure and carries the word as its message, so one run names
  // all the words that find nothing.
  for (const word of (await send('searchHotList', { type })).body.hot_search_list)
    expect.soft(await listsWith(word), word).toContain(list)
})

// The rows with an anchor make sure that the demo data reaches beyond the first page.
test.each([
  ['绘本', '', ['goods', 'apps', 'circles', 'content', 'videos', 'users']],
  ['孩子', '2', ['content']],
  ['妈妈', '1', ['users']],
  ['儿童', '1', ['goods']],
])('%s has rows at the anchor "%s" in %j', async (word, anchor, lists) => {
  // Only the named lists must have rows; others may have some too.
  expect(await listsWith(word, anchor)).toEqual(expect.arrayContaining(lists))
})

// Looks at the retcode of each of the six answers, so a search that skips the check of its word
// fails the test.
test('every search refuses the forbidden word', async () => {
  for (const { retcode } of Object.values(await search('违禁词')))
    expect(retcode).toBe(errorCode.ERR_WEIXIN_CONTENT_SECURITY)
})

// Uses the parent's own number, which does belong to a user, so an empty result shows that the
// number isn't searched.
test('a phone number finds no user', async () => {
  expect(await listsWith(PARENT)).toEqual([])
})

test('a new thread is found until it is deleted', async () => {
  // Published directly, without a command. One search word is in the title and the other in the
  // text, so the thread is found only if both are searched.
  const { id } = publish('t', userByPhone(PARENT)!, { title: '阳台上的薄荷', text: '发芽了' })
  // An array in toMatchObject must also have the same length, so exactly this one thread may be
  // found.
  expect((await search('薄荷 发芽')).content.body.content_list).toMatchObject([{ threadId: id, content_type: 1 }])
  await send('DeleteMyThread', { id }, await signIn(PARENT))
  // Checks all six lists, not just the content in which the thread was found.
  expect(await listsWith('薄荷 发芽')).toEqual([])
})
