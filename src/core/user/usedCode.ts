import { mayBeDone, noteUnanswered } from '@/core/client/once'
import { errorCode } from '@/core/server/errorCode'

/** A code from an SMS is refused when it's too old, and when it has done its work. */
export const USED_CODE: number[] = [errorCode.ERR_VERIFY_CODE_EXPIRED, errorCode.ERR_INVALID_VERFIY_CODE]

interface Proof {
  phone: string
  verify_code: string
}

const attempt = ({ phone, verify_code }: Proof) => `${phone} ${verify_code}`

/** For a command that signs in the owner of a number, and so has no second try with the same code. */
export const withCode = <Reply>(proof: Proof, reply: Promise<Reply>) => noteUnanswered(attempt(proof), reply)

/** Whether a code may be refused because such a command has worked, although its answer was lost. */
export const mayHaveWorked = (retcode: number, proof: Proof) => USED_CODE.includes(retcode) && mayBeDone(attempt(proof))
