/*
 * Plays the author's part in deleting and editing through the dialogs. `showModal` is mocked, so a
 * test picks up the options of the last dialog and calls `success` itself, as a press on a button
 * would. The fake server then shows what was sent, and the mocked `back` and `replace` show
 * whether the page was left.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { type ModalOptions, showModal } from '@/kit/overlays'
import { currentLoading } from '@/kit/overlays/notices'
import { back, replace } from '@/kit/pages'
import { settings } from '@/settings'
import { fakeServer, pending, refusal } from '@/testing/fakeServer'
import { testArticle } from '@/testing/testArticle'
import { actAs, toastText } from '@/testing/user'
import { deleteMews, modifyContent } from './ownArticle'

vi.mock('@/kit/overlays', async (original) => ({ ...(await original<object>()), showModal: vi.fn() }))
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), back: vi.fn(), replace: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
})

const asked = () => vi.mocked(showModal).mock.lastCall?.[0] as ModalOptions

it.each([
  ['t1', 'DeleteMyThread'],
  ['d1', 'dirayDelete'],
])('deletes %s when the author confirms it, and tells the lists', async (id, path) => {
  // The command is refused at first; the id's first letter decides which command is sent.
  const server = fakeServer({ [path]: refusal(99) })
  deleteMews(id, 3)
  // Cancelling must not send anything.
  asked().success?.({ confirm: false, cancel: true })
  expect(server.arrived).toEqual([])

  await asked().success?.({ confirm: true, cancel: false })
  // After the refusal the page stays open and the author is told to try again.
  expect([vi.mocked(back).mock.calls, toastText()]).toEqual([[], '操作失败，请重试'])
  server.answer({ [path]: {} })
  // Confirming a second time must work, so a refused deletion may not block the next one.
  await asked().success?.({ confirm: true, cancel: false })
  await vi.waitFor(() => expect(back).toHaveBeenCalledOnce())
  expect(server.arrived.map(({ name, data }) => [name, data])).toEqual(Array(2).fill([path, { id }]))
  // The feed list finds its card by place, the answers by id.
  expect(getTemporaryConfig('deletFeeds')).toEqual({ isRefresh: true, index: 3 })
  expect(getTemporaryConfig('deletAnswers')).toEqual({ isRefresh: true, id })
})

it('lets nothing else be done while it deletes', async () => {
  // Holding the answer back keeps the deletion under way, so that the mask can be seen before it
  // is lifted.
  const answer = pending<object>()
  fakeServer({ DeleteMyThread: answer.answer })
  deleteMews('t1', 0)
  const deletion = asked().success?.({ confirm: true, cancel: false })
  expect(currentLoading.value?.mask).toBe(true)
  answer.resolve({})
  await deletion
  expect(currentLoading.value).toBeUndefined()
})

it('opens the editor only for what it can edit', async () => {
  fakeServer()
  // Recommended content is turned down before its blocks are looked at.
  await modifyContent('t1', testArticle({ recommend: 1 }))
  expect(asked()).toMatchObject({ content: '内容已被推荐，不能再修改了', confirmText: '好的', showCancel: false })
  // 't_quote' is not among the block types that the editor can write, so the author is sent to the
  // website instead.
  await modifyContent('t1', testArticle({ contentHtml: '[{"type":"t_quote","content":""}]' }))
  expect(asked()).toMatchObject({ content: expect.stringContaining(settings.authorsUrl), confirmText: '复制地址' })
  expect(replace).not.toHaveBeenCalled()

  // The default test article is neither recommended nor holds a foreign block, so it opens the
  // editor at once, in place of the page.
  await modifyContent('t1', testArticle())
  expect(replace).toHaveBeenCalledExactlyOnceWith('/community/post/post', { isEdit: 1, articleId: 't1' })
})
