/*
 * Mounts a single floor with a reactive record and compares its text, stripped of white space,
 * with what a reader should see. The server is faked, every confirmation is accepted at once, and
 * the measured height is handed in by the test. The user is the author of the floor, and tests
 * that need another role switch it themselves.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick, reactive } from 'vue'
import { USER_AUTH } from '@/core/session/userAuth'
import { showModal } from '@/kit/overlays'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { testArticle } from '@/testing/testArticle'
import { actAs, toastText } from '@/testing/user'
import ThreadReply from './ThreadReply.vue'

/**
 * vi.mock factories run before the rest of the module, so the object they write to has to be
 * hoisted as well.
 */
const layout = vi.hoisted(() => ({ setHeight: (_px: number) => {} }))

vi.mock('@/kit/browser/height', () => ({
  vHeight: {
    // Keeps the handler that the component binds to the directive, so that a test can report any
    // height. The floor mounted last wins.
    mounted(_: Element, { value }: { value: typeof layout.setHeight }) {
      layout.setHeight = value
    },
  },
}))
vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), showModal: vi.fn() }))
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  fakeServer()
  // Answers as if the user had confirmed, without which a deletion would wait for a choice.
  vi.mocked(showModal).mockImplementation(({ success }) => {
    success?.({ confirm: true, cancel: false })
    return () => {}
  })
  actAs(USER_AUTH.AUTH_PHONE, 'u1')
})

const NO_QUOTE = { content: '', floor: 0, author_info: { uid: '', name: '' }, is_block: 0, is_deleted: 0 }

/** Floor 7 of the user */
function show(more = {}, props = {}) {
  const reply = reactive({
    commentId: 'c7',
    floor: 7,
    author_info: { ...testArticle().author_info, name: '小雨' },
    contentHtml: '[{"type":"t_0","content":"<i>你好</i>"}]',
    timestamp: 0,
    likes: 3,
    is_like: 0,
    is_block: 0,
    is_deleted: 0,
    rel: NO_QUOTE,
    ...more,
  })
  const page = showOnPage(ThreadReply, { reply, ...props })
  // Searches the whole document, not just the floor, and takes the last match, since a test may
  // show more than one floor.
  const button = (name: string) =>
    [...document.querySelectorAll('button')].findLast((one) => one.textContent?.startsWith(name))
  return {
    ...page,
    reply,
    text: () => page.find('article')?.textContent?.replace(/\s+/g, ''),
    // Opens the menu and clicks an entry. The menu is loaded on demand, so its buttons don't exist
    // right after the first click.
    async choose(name: string) {
      page.find('[aria-label=更多操作]')?.click()
      await nextTick()
      await vi.dynamicImportSettled() // the menu's own code
      await vi.waitFor(() => expect(button(name)).toBeDefined())
      button(name)?.click()
    },
  }
}

const quote = (more = {}) => ({
  ...NO_QUOTE,
  floor: 2,
  author_info: { uid: 'u2', name: '慢慢' },
  content: '[]',
  ...more,
})

// The closing 3 is the number of likes. '{' is broken JSON: in a quote or in the floor itself it
// gives the same text as a deleted floor, instead of an error.
it.each([
  ['markup as text', {}, '小雨7楼<i>你好</i>回复3'],
  ['a quote', { rel: quote() }, '小雨7楼(2楼)慢慢：<i>你好</i>回复3'],
  ['a blocked quote', { rel: quote({ is_block: 1 }) }, '小雨7楼(2楼)此用户回帖已被您屏蔽<i>你好</i>回复3'],
  ['an unreadable quote', { rel: quote({ content: '{' }) }, '小雨7楼(2楼)此楼回帖已被删除<i>你好</i>回复3'],
  ['a blocked floor', { is_block: 1 }, '此用户回帖已被您屏蔽7楼'],
  ['an unreadable floor', { contentHtml: '{' }, '此楼回帖已被删除...[展开]7楼'],
])('shows %s', async (_, more, expected) => {
  const { text } = show(more)
  await vi.waitFor(() => expect(text()).toBe(expected))
})

// Unfolding brings back the name of the author, but not the content.
it('shows who wrote a deleted floor when asked', async () => {
  const { tap, text } = show({ is_deleted: 1 })
  tap('[展开]')
  await nextTick()
  expect(text()).toBe('小雨7楼此楼回帖已被删除')
})

// The limit itself still fits: 400 px shows no button, 401 px does. Once unfolded, the floor
// offers to fold again.
it('folds what is taller than 400 px', async () => {
  const { tap, text } = show()
  const measured = async (px: number) => {
    layout.setHeight(px)
    await nextTick()
    return text()
  }
  expect(await measured(400)).not.toContain('展开')
  expect(await measured(401)).toContain('展开全部')
  tap('展开全部')
  expect(await measured(800)).toContain('收起')
})

// Type 5 marks the like as one for a comment. The count goes from 3 to 4 for the user, and stays
// at 3 for the visitor, who gets a floor of their own.
it('is liked as a comment, but not by a visitor', async () => {
  const server = fakeServer({ likeOperate: {} })
  const { text, tap } = show()
  tap('3')
  await vi.waitFor(() => expect(text()).toContain('回复4'))
  await vi.waitFor(() =>
    expect(server.arrived.map(({ data }) => data)).toEqual([{ type: 5, id: 'c7', operateType: 1 }]),
  )

  actAs(USER_AUTH.VISTOR)
  const visited = show()
  visited.tap('3')
  await nextTick()
  expect(visited.text()).toContain('回复3')
})

// The refusal must leave the text in place and show a message, so that the second try, on the same
// floor, can succeed.
it('goes when the server has deleted it', async () => {
  const server = fakeServer({ DeleteMyComment: refusal(99) })
  const { text, choose } = show({ commentId: 'c8' })
  await choose('删除')
  await vi.waitFor(() => expect(toastText()).toBe('操作失败，请重试'))
  expect(text()).toContain('你好')
  server.answer({ DeleteMyComment: {} })
  await choose('删除')
  await vi.waitFor(() => expect(text()).toContain('此楼回帖已被删除'))
})

// Both floors share one onEdit, so a count that stays at 1 proves that the best floor showed the
// message instead of calling it.
it('is edited by the host, except among the best', async () => {
  const onEdit = vi.fn()
  const { reply, choose } = show({}, { onEdit })
  await choose('编辑')
  expect(onEdit).toHaveBeenCalledExactlyOnceWith(reply)
  const hot = show({}, { onEdit, isHot: true })
  await hot.choose('编辑')
  expect([onEdit.mock.calls.length, toastText()]).toEqual([1, '精彩回帖不可编辑'])
})
