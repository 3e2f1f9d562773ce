/*
 * Drives a whole chat exchange on a page, with a faked clock and a faked server whose answers are
 * swapped in mid-test. Loading, polling and sending all act on the same conversation and input
 * text, so the tests mix them: polls beside older pages, typing during a send, and a lost reply
 * that a later load or poll clears up. What counts is the requests that went out and what is left
 * in the input.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import * as http from '@/kit/io/http'
import { chooseImages } from '@/kit/phone/media'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { eMessageKind } from './records'
import { type ChatExchange, useChatExchange } from './useChatExchange'

// Replaces the media functions by mocks without a result; a test that picks a picture sets one
// itself.
vi.mock('@/kit/phone/media')

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Even with 0 it lets pending promises and timers that are due run.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)

/** The ids newest first, all written by the staff in one second */
const page = (ids: string, anchor = '0', revert_list: string[] = []) => ({
  anchor,
  revert_list,
  message_list: [...ids].map((id) => ({ id, uid: 'staff', ts: 500, is_revert: 0 as const })),
})

async function openChat(answers: Answers = {}) {
  actAs()
  // The first page reads d, c from the newest on, so the conversation stands as c, d with the
  // anchor "c". A test's own answers override this one.
  const server = fakeServer({ shopMessageHistory: page('dc', 'c'), ...answers })
  let chat!: ChatExchange
  const { page: shown, close } = showOnPage({
    setup() {
      chat = useChatExchange({ admin: false, curUid: '' })
      return () => null
    },
  })
  shown.load()
  onTestFinished(close)
  await pass()
  const ids = () => chat.conversation.value?.messages.map(({ id }) => id).join('')
  return { server, chat, ids }
}

test('a poll adds what is new, also from the same second, marks recalls and leaves the anchor alone', async () => {
  const { server, chat, ids } = await openChat()
  // Only a request for older messages has an anchor. The poll gets d and c again, which are
  // dropped by id, and its anchor "x" must not replace "c".
  server.answer({ shopMessageHistory: ({ anchor }) => (anchor ? page('ba') : page('edc', 'x', ['c'])) })
  await pass(1000)
  expect(ids()).toBe('cde')
  expect(chat.isNews.value).toBe(true)
  expect(chat.conversation.value?.messages[0]?.is_revert).toBe(1)

  // The second call finds the first one loading and returns. The page's anchor "0" then ends the
  // history, so the third call sends nothing either.
  await Promise.all([chat.loadOlder(), chat.loadOlder()])
  await chat.loadOlder()
  expect(ids()).toBe('abcde')
  expect(server.sent('shopMessageHistory').map(({ anchor, ts }) => `${anchor}|${ts}`)).toEqual(['|', '|500', 'c|'])
})

test('polls wait for each other, and rest after a failure', async () => {
  const { server } = await openChat()
  // Leaves out the first load, which is not a poll.
  const polls = () => server.sent('shopMessageHistory').length - 1
  const slow = pending<ReturnType<typeof refusal>>()
  server.answer({ shopMessageHistory: slow.answer })
  await pass(5000)
  slow.resolve(refusal(1))
  // The first poll hangs until second 5 and is then refused. Nothing follows for 9 seconds, and
  // the next poll goes out with the tenth.
  await pass(9000)
  expect(polls()).toBe(1)
  await pass(1000)
  expect(polls()).toBe(2)
})

test.each([
  ['an accepted text leaves what was typed meanwhile', () => ({}), '，还有'],
  ['so does one that the content check refuses', () => refusal(errorCode.ERR_WEIXIN_CONTENT_SECURITY), '，还有'],
  ['after another refusal all stays', () => refusal(1), '你好，还有'],
  ['without a network too', offline, '你好，还有'],
])('%s', async (_, shopSendMessage, left) => {
  const { server, chat } = await openChat({ shopSendMessage })
  chat.text.value = '你好'
  const taps = [chat.sendText(), chat.sendText()]
  // Typed while the first tap is still under way; the second tap is dropped. Taking out the sent
  // "你好" as a prefix keeps this addition.
  chat.text.value += '，还有'
  await Promise.all([...taps, pass(100)])
  expect(server.sent('shopSendMessage')).toEqual([{ content: '你好', is_picture: 0, uid: '' }])
  expect(chat.text.value).toBe(left)
})

test.each([
  ['is not sent again when it has arrived', '你好', ['你好']],
  ['is sent again when it has not', '早上好', ['你好', '你好']],
])('a text whose reply was lost %s', async (_, arrived, contents) => {
  const { server, chat } = await openChat({ shopSendMessage: offline })
  chat.text.value = '你好'
  await Promise.all([chat.sendText(), pass()])
  // While the conversation cannot be reloaded, the fate of the text stays unknown, so this tap
  // must send nothing.
  server.answer({ shopMessageHistory: offline })
  await Promise.all([chat.sendText(), pass()])

  const { message_list, ...end } = page('dc', 'c')
  // Newer than "d", the last message when the text was sent. Only an own message after that one
  // with the same content proves the arrival.
  const own = { ...message_list[0]!, id: 'e', uid: 'me', content: arrived }
  server.answer({ shopSendMessage: {}, shopMessageHistory: { ...end, message_list: [own, ...message_list] } })
  await Promise.all([chat.sendText(), pass()])
  // The lost attempt counts as the first entry. If the text is found, the input is emptied before
  // the tap reads it, and nothing more goes out.
  expect(server.sent('shopSendMessage').map(({ content }) => content)).toEqual(contents)
  expect(chat.text.value).toBe('')
})

test('a text whose reply was lost leaves the input as soon as it stands in the conversation', async () => {
  const { server, chat } = await openChat({ shopSendMessage: offline })
  chat.text.value = '你好'
  await Promise.all([chat.sendText(), pass()])
  const own = { ...page('e').message_list[0]!, uid: 'me', content: '你好' }
  server.answer({ shopMessageHistory: { ...page(''), message_list: [own] } })
  // Here the poll finds the text, without another tap.
  await pass(1000)
  expect(chat.text.value).toBe('')
})

test('blanks are not sent, and a card goes out without the input', async () => {
  const { server, chat } = await openChat({ shopSendMessage: {} })
  chat.text.value = ' \n'
  await chat.sendText()
  await chat.sendCard('1002', 4)
  await pass()
  expect(server.sent('shopSendMessage')).toEqual([{ content: '1002', is_picture: 4, uid: '' }])
  expect(chat.text.value).toBe(' \n')
})

/** The taps for all that the chat sends */
const sending: Record<Extract<keyof ChatExchange, `send${string}`>, (chat: ChatExchange) => Promise<unknown>> = {
  // The keys are taken from the `send…` members of `ChatExchange`, so a new one without an entry
  // here fails the type check.
  sendText: (chat) => chat.sendText(),
  sendCard: (chat) => chat.sendCard('1002', eMessageKind.goods),
  sendPicture: (chat) => chat.sendPicture('album'),
}

test.each(Object.entries(sending))('a double tap on %s sends one message', async (_, tap) => {
  vi.mocked(chooseImages).mockResolvedValue(['photo.jpg'])
  // The upload answers with a JSON list of stored paths, the first of which becomes the message's
  // content.
  vi.spyOn(http, 'upload').mockResolvedValue({ statusCode: 200, data: '["stored.jpg"]' })
  const { server, chat } = await openChat({ shopSendMessage: {} })
  chat.text.value = '你好'
  // For a picture both taps get as far as choosing a file; the second is dropped when the upload
  // begins.
  await Promise.all([tap(chat), tap(chat), pass(100)])
  expect(server.sent('shopSendMessage')).toHaveLength(1)
})
