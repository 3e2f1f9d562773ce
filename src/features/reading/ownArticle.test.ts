/*
 * Checks what authors can do with their own articles: delete them after a confirmation, or open
 * them in the editor if it can handle them. The dialogs are mocked, so a test reads the options of
 * the last one and plays the user's answer by calling its success callback. Navigation is mocked
 * too, and shows whether the action went through.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { command } from '@/core/server/client'
import { getTemporaryConfig, userInfo } from '@/core/user/userConfig'
import { type ModalOptions, showModal } from '@/kit/overlays'
import { back, replace } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { testArticle } from '@/testing/testArticle'
import { deleteMews, modifyContent } from './ownArticle'

vi.mock('@/kit/io/http')
vi.mock('@/core/server/errorText')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), back: vi.fn(), replace: vi.fn() }))
// Each text is its own id, so a dialog can be recognised by the id it asked for.
vi.mock('@/core/tables/dataMgr', () => ({ getTextById: async (id: string) => id }))

beforeEach(() => {
  vi.clearAllMocks()
  userInfo.commit('onLogin', { uid: '1', token: 'token-2' })
})

const asked = () => vi.mocked(showModal).mock.lastCall?.[0] as ModalOptions

it.each([
  ['t1', command.DeleteMyThread],
  ['d1', command.dirayDelete],
])('deletes %s when the author confirms it, and tells the lists', async (id, path) => {
  // The answer reads this variable at each request, so setting it to 0 later makes the same
  // command succeed.
  let retcode = 99
  const arrived = fakeServer({ [path]: () => ({ retcode, body: {} }) })
  deleteMews(id, 3)
  asked().success?.({ confirm: false, cancel: true })
  expect(arrived).toEqual([])

  await asked().success?.({ confirm: true, cancel: false })
  expect(back).not.toHaveBeenCalled()
  retcode = 0
  await asked().success?.({ confirm: true, cancel: false })
  await vi.waitFor(() => expect(back).toHaveBeenCalledOnce())
  // The cancelled dialog sent nothing; the refused and the accepted attempt sent one request each.
  expect(arrived.map(([path, , data]) => [path, data])).toEqual(Array(2).fill([path, { id }]))
  expect(getTemporaryConfig('deletFeeds')).toEqual({ isRefresh: true, index: 3 })
  expect(getTemporaryConfig('deletAnswers')).toEqual({ isRefresh: true, id })
})

it('opens the editor only for what it can edit', async () => {
  await modifyContent('t1', testArticle({ recommend: 1 }))
  expect(asked()).toMatchObject({ content: 'feed_no_edit', confirmText: '好的', showCancel: false })
  await modifyContent('t1', testArticle({ contentHtml: '[{"type":"t_quote","content":""}]' }))
  expect(asked()).toMatchObject({ content: expect.stringContaining('/author/'), confirmText: '复制地址' })
  // Neither the recommended article nor the one with a quote block may have reached the editor.
  expect(replace).not.toHaveBeenCalled()

  await modifyContent('t1', testArticle())
  expect(replace).toHaveBeenCalledExactlyOnceWith('/community/post/post?isEdit=1&articleId=t1')
})
