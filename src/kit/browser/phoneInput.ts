import { digits, numberInput } from './numberInput'

export const PHONE_LENGTH = 11

/** The digits of a mobile number, also of "+86 139 1111 2222". No number begins with 86. */
export const phoneDigits = (text: string) => digits(text).replace(/^(00)?86/, '')

export const vPhone = numberInput(phoneDigits, PHONE_LENGTH)
