/*
 * Follows a reply from the input to the server or into the editor, with the composable called
 * directly and not inside a page. The user is logged in before each test, and server, navigation
 * and picture chooser are replaced, so the tests can compare the requests and page addresses
 * themselves. The text must survive a refusal and a cancelled choice of pictures.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { command } from '@/core/server/client'
import { userInfo } from '@/core/user/userConfig'
import { EditorType, editorMgr } from '@/features/publishing'
import { push } from '@/kit/pages'
import { chooseImages } from '@/kit/phone/media'
import { fakeServer } from '@/testing/fakeServer'
import type { FloorReply } from './records'
import { useReply } from './useReply'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/kit/phone/media')
vi.mock('@/core/server/errorText')
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

const floor = { commentId: 'c3', floor: 3, author_info: { name: '小雨' } } as FloorReply

beforeEach(() => {
  vi.clearAllMocks()
  vi.useFakeTimers()
  userInfo.commit('onLogin', { uid: '1', token: 'token-2' })
})

it('sends a text once, and keeps it until it was accepted', async () => {
  // Read anew at each request: the first reply is refused with this code, and the later 0 lets the
  // next one through.
  let retcode = 10062
  const arrived = fakeServer({ [command.postThreadReply]: () => ({ retcode, body: { comment: { floor: 9 } } }) })
  const reply = useReply('t1')
  reply.focusComment(floor)
  expect(reply.inputPlacheHolder.value).toBe('回复3楼 小雨')
  await reply.postComment()
  // Focusing a floor alone sends nothing; without a text, posting ends before any request.
  expect(arrived).toEqual([])

  reply.commentContent.value = ' 说得对\n'
  await reply.postComment()
  expect([reply.commentContent.value, reply.isCommenting.value]).toEqual([' 说得对\n', true])
  retcode = 0
  // Both calls start before either has finished, yet just one more request may arrive.
  await Promise.all([reply.postComment(), reply.postComment()])
  expect([reply.commentContent.value, reply.isCommenting.value]).toEqual(['', false])
  const sent = { thread_id: 't1', rel_id: 'c3', contentHtml: '[{"type":"t_0","content":"说得对"}]' }
  // One entry is the refused attempt and one the accepted. Both carry the trimmed text and c3, the
  // floor being answered.
  expect(arrived.map(([, , data]) => data)).toEqual([sent, sent])
})

it('takes the text along into the editor, unless no picture was chosen', async () => {
  const editor = editorMgr.getEditor(EditorType.Reply)
  const reply = useReply('t1')
  reply.focusComment()
  reply.commentContent.value = '看图'
  vi.mocked(chooseImages).mockResolvedValueOnce([])
  await reply.addImage('camera')
  // With no picture chosen the text stays in the input and no page is opened.
  expect([reply.commentContent.value, vi.mocked(push).mock.calls]).toEqual(['看图', []])

  vi.mocked(chooseImages).mockResolvedValueOnce(['a.jpg'])
  await reply.addImage('album')
  // An empty ref_id stands for an answer to the thread, since no floor was given to focusComment.
  expect(editor).toMatchObject({ thread_id: 't1', ref_id: '', selectImage: 'a.jpg', contents: [{ data: '看图' }] })
  expect(push).toHaveBeenCalledExactlyOnceWith('/community/post/post?editorType=6')
  expect(reply.commentContent.value).toBe('')
})
