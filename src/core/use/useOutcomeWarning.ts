import { reactive } from 'vue'
import { followReply, type Sending, tellOfLoss, type Warning } from '@/core/client/unknownOutcome'
import { keepTyped } from './keepTyped'

/**
 * For the form of something that the server would take twice. Waits for the reply, and warns the user where none came, as
 * `warnOfUnknownOutcome` does, also after a reload of the browser's tab: what she has typed is there again by then.
 */
export function useOutcomeWarning(warning: Omit<Warning, 'onRead'>) {
  const sending = reactive<Sending>({ loss: '' })
  keepTyped(warning.title, sending)
  if (sending.loss === 'unread') tellOfLoss(sending, warning)

  return <Reply>(reply: Promise<Reply>) => followReply(sending, warning, reply)
}
