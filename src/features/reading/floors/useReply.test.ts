/*
 * Exercises the reply input from an empty text to a sent reply, and the handover of its text to
 * the shared reply editor for a picture or a video. The fake server first answers as it is set up,
 * and a test may change the answer midway to turn a refusal into a success. What counts throughout
 * is when the input is emptied: only after acceptance, or once a picture or video has really been
 * chosen.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import type { FloorReply } from '@/core/content/comments/records'
import { EditorType } from '@/core/content/writing/editorType'
import { errorCode } from '@/core/server/errorCode'
import { editorMgr } from '@/features/publishing'
import { push } from '@/kit/pages'
import { chooseImages } from '@/kit/phone/media'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { useReply } from './useReply'

vi.mock('@/kit/phone/media')
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

const floor = { commentId: 'c3', floor: 3, author_info: { name: '小雨' } } as FloorReply

beforeEach(() => {
  vi.clearAllMocks()
  vi.useFakeTimers() // the toast after a success comes late, and must not reach the next test
  actAs()
})

it('sends a text once, and keeps it until it was accepted', async () => {
  const server = fakeServer({ postThreadReply: refusal(10062) })
  const reply = useOnPage(() => useReply('t1'))
  reply.focusComment(floor)
  expect(reply.inputPlacheHolder.value).toBe('回复3楼 小雨')
  // The input is still empty here, so postComment returns before it starts a draft.
  await reply.postComment()
  expect(server.arrived).toEqual([])

  // The blanks around the text stay in the input after the refusal, while the draft is trimmed, as
  // the sent content shows.
  reply.commentContent.value = ' 说得对\n'
  await reply.postComment()
  expect([reply.commentContent.value, reply.isCommenting.value]).toEqual([' 说得对\n', true])
  server.answer({ postThreadReply: { comment: { floor: 9 } } })
  // Of two calls at once oneAtATime lets one through. With the refused attempt before, that makes
  // two requests, not three.
  await Promise.all([reply.postComment(), reply.postComment()])
  expect([reply.commentContent.value, reply.isCommenting.value]).toEqual(['', false])
  const sent = { thread_id: 't1', rel_id: 'c3', contentHtml: '[{"type":"t_0","content":"说得对"}]' }
  expect(server.arrived.map(({ data }) => data)).toEqual([sent, sent])
})

it('says that the session is lost rather than blame the text, which stays', async () => {
  fakeServer({ postThreadReply: refusal(errorCode.ERR_MSG_INVALID_USER), userVisitorReg: refusal(99) })
  const reply = useOnPage(() => useReply('t1'))
  reply.commentContent.value = '说得对'
  await reply.postComment()
  expect(toastText()).toBe('登录已失效，请重新登录')
  expect(reply.commentContent.value).toBe('说得对')
})

it('takes the text along into the editor, unless no picture was chosen', async () => {
  const editor = editorMgr.getEditor(EditorType.Reply)
  const reply = useOnPage(() => useReply('t1'))
  reply.focusComment()
  reply.commentContent.value = '看图'
  // An empty selection leaves addImage before startDraft, so neither the editor nor the input
  // changes.
  vi.mocked(chooseImages).mockResolvedValueOnce([])
  await reply.addImage('camera')
  expect([reply.commentContent.value, vi.mocked(push).mock.calls]).toEqual(['看图', []])

  vi.mocked(chooseImages).mockResolvedValueOnce(['a.jpg'])
  await reply.addImage('album')
  // focusComment was called without a floor, so ref_id is empty and the reply goes to the thread
  // itself.
  expect(editor).toMatchObject({ thread_id: 't1', ref_id: '', selectImage: 'a.jpg', contents: [{ data: '看图' }] })
  expect(push).toHaveBeenCalledExactlyOnceWith('/community/post/post', { editorType: 6 })
  expect(reply.commentContent.value).toBe('')
})

it('keeps the text until a video is chosen', async () => {
  const reply = useOnPage(() => useReply('t1'))
  reply.focusComment()
  reply.commentContent.value = '看视频'
  await reply.addVideo()
  expect([reply.commentContent.value, reply.isCommenting.value]).toEqual(['看视频', true])

  // addVideo has already put t1 into the editor as its thread_id, which the watcher compares
  // before it empties the input. The watcher runs only after the tick.
  editorMgr.getEditor(EditorType.Reply).selectVideo = true
  await nextTick()
  expect([reply.commentContent.value, reply.isCommenting.value]).toEqual(['', false])
})
