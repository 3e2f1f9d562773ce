import { beforeEach, expect, it } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs, toastText } from '@/testing/user'
import { useReviewReplies } from './useReviewReplies'

const page = (ids: string[], anchor: string, reply_count: number) => ({
  ...{ anchor, reply_count, to_reply_list: [] },
  reply_list: ids.map((replyId) => ({ replyId })),
})

const openReplies = () =>
  useOnPage(() =>
    useReviewReplies(
      'r1',
      async () => [],
      () => {},
    ),
  )

beforeEach(() => actAs())

it.each([
  ['all are there', page(['b', 'c'], '2', 3)],
  ['the anchor is empty', page(['c'], '', 9)],
])('shows each reply once, and asks no more when %s', async (_, last) => {
  const server = fakeServer({ cmdViewCommentReply: ({ anchor }) => (anchor ? last : page(['a', 'b'], '1', 3)) })
  const { list } = openReplies()
  await list.refresh()
  await list.more()
  await list.more()
  expect(list.items.map(({ replyId }) => replyId)).toEqual(['a', 'b', 'c'])
  expect(server.arrived).toHaveLength(2)
  await list.refresh()
  expect(list.items.map(({ replyId }) => replyId)).toEqual(['a', 'b', 'c'])
})

it('sends no blanks and nothing twice, to whom the user turned last, and keeps a refused text', async () => {
  const server = fakeServer({ cmdViewCommentReply: page(['a'], '0', 1), cmdReplyReviews: refusal(10024) })
  const { list, isReplying, inputReplyContent, onReply, onPublish } = openReplies()
  await list.refresh()
  onReply(list.items[0])
  inputReplyContent.value = ' \n'
  await onPublish()
  expect(toastText()).toBe('回复不可为空')

  inputReplyContent.value = '谢谢'
  onReply()
  await Promise.all([onPublish(), onPublish()])
  expect(server.sent('cmdReplyReviews')).toEqual([{ app_reviews_id: 'r1', contentHtml: '谢谢', ref_id: '' }])
  expect([isReplying.value, inputReplyContent.value]).toEqual([true, '谢谢'])
})
