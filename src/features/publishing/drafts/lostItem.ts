import { tellUnknownOutcome, warnOfUnknownOutcome } from '@/core/client/unknownOutcome'
import { NotSent } from '@/core/server/noAnswer'
import { lostReply } from './outcome'

/** A new item got no answer, and its author hasn't read yet what that means. */
let isUnread = false
const warning = {
  ...lostReply,
  onRead() {
    isUnread = false
  },
}
const warn = warnOfUnknownOutcome(warning)

export const isLossUnread = () => isUnread

/** For `catch`. A reload breaks a command off a moment before the page ends, so the warning may come too late to be read. */
export function warnOfLostItem(error: unknown) {
  warn(error)
  isUnread = !(error instanceof NotSent)
  return undefined
}

/** For the time after such a reload. Another one may come before it is known whether the author is back. */
export async function tellOfLostItem(isAuthorBack: Promise<boolean>) {
  isUnread = true
  isUnread = await isAuthorBack
  if (isUnread) tellUnknownOutcome(warning)
}
