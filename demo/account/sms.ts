import { randomInt } from 'node:crypto'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { fail } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'

const WAIT = 60_000
const LOGIN_CODE = { digits: 4, life: 5 * 60_000 }
const TRIES = 5

const sent = kept('sms', () => new Map<string, { code: string; at: number; life: number; tries: number }>())

export const codeFor = (phone: string) => sent().get(phone)?.code

export function sendCode(phone: string) {
  if (!/^1[3-9]\d{9}$/.test(phone)) fail(errorCode.ERR_INVALID_PHONE)
  if (Date.now() - (sent().get(phone)?.at ?? 0) < WAIT) fail(errorCode.ERR_VERIFY_CODE_WAITING)
  issueCode(phone, LOGIN_CODE)
}

/** A new code in place of the phone's last one, good for `life` milliseconds. */
export function issueCode(phone: string, { digits, life }: typeof LOGIN_CODE) {
  const code = String(randomInt(10 ** digits)).padStart(digits, '0')
  sent().set(phone, { code, at: Date.now(), life, tries: TRIES })
  console.log(`\n  SMS code for ${phone}: ${code}\n`)
}

/** Ends the command unless the code is the phone's. A wrong one costs a try, the right one stays good. */
export function checkCode(phone: string, code: string, whenWrong: number = errorCode.ERR_WRONG_VERIFY_CODE) {
  const last = sent().get(phone)
  if (!last) fail(errorCode.ERR_INVALID_VERFIY_CODE)
  if (last.tries === 0 || Date.now() - last.at > last.life) fail(errorCode.ERR_VERIFY_CODE_EXPIRED)
  if (last.code !== code) {
    last.tries--
    fail(whenWrong)
  }
  return last
}

/** Uses up the phone's code, or ends the command. */
export function useCode(phone: string, code: string, whenWrong?: number) {
  checkCode(phone, code, whenWrong).tries = 0
}
