import { NotSent } from '@/core/server/noAnswer'
import { USED_CODE } from './accountClient'

interface Proof {
  phone: string
  verify_code: string
}

/** The codes whose command got no answer, so that it may have worked */
const unanswered = new Set<string>()

const nameOf = ({ phone, verify_code }: Proof) => `${phone} ${verify_code}`

/** For a command that signs in the owner of a number, and so has no second try with the same code. */
export async function withCode<Reply>(proof: Proof, reply: Promise<Reply>): Promise<Reply> {
  try {
    return await reply
  } catch (error) {
    if (!(error instanceof NotSent)) unanswered.add(nameOf(proof))
    throw error
  }
}

/** Whether a code may be refused because such a command has used it up. */
export const mayHaveWorked = (retcode: number, proof: Proof) =>
  USED_CODE.includes(retcode) && unanswered.has(nameOf(proof))
