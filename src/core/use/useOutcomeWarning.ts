import { reactive } from 'vue'
import { tellUnknownOutcome, type Warning, warnOfUnknownOutcome } from '@/core/client/unknownOutcome'
import { NotSent } from '@/core/server/noAnswer'
import { keepTyped } from './keepTyped'

/**
 * For the form of something that the server would take twice. Waits for the reply, and warns the user where none came, as
 * `warnOfUnknownOutcome` does, also after a reload of the browser's tab: what she has typed is there again by then.
 */
export function useOutcomeWarning(warning: Omit<Warning, 'onRead'>) {
  const sending = reactive({ isUnsure: false })
  const settle = () => {
    sending.isUnsure = false
  }
  const untilRead = { ...warning, onRead: settle }
  const warn = warnOfUnknownOutcome(untilRead)

  keepTyped(warning.title, sending)
  if (sending.isUnsure) tellUnknownOutcome(untilRead)

  return async <Reply>(reply: Promise<Reply>): Promise<Reply | undefined> => {
    sending.isUnsure = true
    try {
      const arrived = await reply
      settle()
      return arrived
    } catch (error) {
      if (error instanceof NotSent) settle()
      return warn(error)
    }
  }
}
