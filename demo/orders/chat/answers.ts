/*
 * Writes canned replies in the staff's name. A buyer's message sets a due time on the
 * conversation, and once that has come the clock calls `answer`, which decides only then whether
 * to write.
 */
import { eMessageKind } from '../../../src/features/orders/chat/records.ts'
import { now } from '../../frame/clock.ts'
import { onEachCaller } from '../../frame/commands.ts'
import { byTheClock } from '../../frame/dueSteps.ts'
import { kept } from '../../frame/store.ts'
import { type Conversation, conversations, write } from './conversations.ts'
import { STAFF } from './seeds.ts'

// While nobody plays the staff, the demo does.

const SECONDS_TO_ANSWER = 3
const AWAY_AFTER = 120

const ANSWERS = [
  '您好，我是客服小薇，已经看到您的消息了，这就帮您查一下。',
  '久等了。退换货的步骤都写在这里 https://help.example.com/after-sale 有不清楚的地方随时问我。',
  '好的，已经帮您记下了，有进展会第一时间通知您。',
  '还有别的可以帮您的吗？',
]

const desk = kept('service desk', () => ({ staffSeen: 0, answers: 0 }))

onEachCaller(({ role }) => {
  if (role === 'staff') desk().staffSeen = now()
})

export function awaitAnswer(conversation: Conversation) {
  // Keeps a time that is already set, so several quick messages get one answer.
  conversation.answerDue ??= now() + SECONDS_TO_ANSWER
}

function answer(buyer: string, conversation: Conversation) {
  // Cleared even when nothing is written, or the step would stay due.
  conversation.answerDue = undefined
  if (conversation.isBlocked || now() - desk().staffSeen < AWAY_AFTER) return
  // The replies go round across all buyers: the fifth is the first text again.
  write(buyer, STAFF, eMessageKind.text, ANSWERS[desk().answers++ % ANSWERS.length]!)
}

byTheClock(() =>
  [...conversations()].flatMap(([buyer, conversation]) =>
    conversation.answerDue ? [{ at: conversation.answerDue, take: () => answer(buyer, conversation) }] : [],
  ),
)
