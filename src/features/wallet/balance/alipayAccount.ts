import { isMobileNumber } from '@/core/format/text'
import { withoutBlanks } from '@/kit/browser/numberInput'
import { phoneDigits } from '@/kit/browser/phoneInput'

/** What the field keeps of a typed text: a mobile number as its digits, a mail address without blanks. */
export function alipayAccount(typed: string): string {
  const account = withoutBlanks(typed)
  const number = phoneDigits(account)
  return /^[+\d()-]+$/.test(account) && isMobileNumber(number) ? number : account
}
