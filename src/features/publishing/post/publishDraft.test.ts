/*
 * Runs `publishDraft` on a question against a fake server and checks which page follows. Only the
 * page functions are mocked, so the draft's own publishing and the closing of the post page are
 * run for real. Each row expects either a `replace` with a page or, where the page is undefined, a
 * single `back`.
 */
import { expect, it, vi } from 'vitest'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { back, replace, stack } from '@/kit/pages'
import '@/testing/appPages'
import { EditorType } from '@/core/content/writing/editorType'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { getEditor } from '../drafts/editorMgr'
import { publishDraft } from './publishDraft'

vi.mock('@/kit/pages', async (original) => ({
  ...(await original<object>()),
  stack: vi.fn(),
  back: vi.fn(),
  replace: vi.fn(),
}))

const READER = '/pages/index/news/news?id=q1'

it.each([
  ['a new item shows its own page', false, {}, expect.stringContaining('question-detail?questionId=q1')],
  ['a new item leads back', false, { leadsBack: true }, undefined],
  ['an edit always returns to where it began', true, { leadsBack: true }, READER],
])('%s', async (_, isEdit, options, page) => {
  // The rows share the mocks, so calls of an earlier row would spoil `lastCall` and the count.
  vi.clearAllMocks()
  fakeServer({ ask: { ask_id: 'q1' }, cmdModifyAsk: {} })
  actAs()
  commitTemporaryConfig('editBackUrl', READER)
  // The post page lies on top of one other page, so there is something to go back to.
  vi.mocked(stack).mockReturnValue([
    { id: 1, route: 'pages/index/index', options: {}, reload() {} },
    { id: 1, route: 'community/post/post', options: {}, reload() {} },
  ])
  await publishDraft(Object.assign(getEditor(EditorType.Question), { isEdit }), options)
  expect(vi.mocked(replace).mock.lastCall?.[0]).toEqual(page)
  expect(back).toHaveBeenCalledTimes(page ? 0 : 1)
})
