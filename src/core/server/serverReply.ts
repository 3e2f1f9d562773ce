import type { BodyOf, CommandName, RefusalOf } from './contract'
import { errorCode } from './errorCode'

export interface Success<Body> {
  retcode: typeof errorCode.OK
  body: Body
  /** A new token for the current user */
  token?: string
}

export interface Refusal<Body> {
  retcode: number
  /** Only a few codes come with details. */
  body?: Partial<Body>
}

/** What the server answers to a command. */
export type ServerReply<Name extends CommandName = CommandName> = Success<BodyOf<Name>> | Refusal<RefusalOf<Name>>

/** Whether the command succeeded. */
export function checkRsp<Reply extends { retcode: number }>(
  reply: Reply | null | undefined,
): reply is Extract<Reply, { retcode: typeof errorCode.OK }> {
  return reply?.retcode === errorCode.OK
}

/** A page of a network that wants a login is no reply, and neither is a success without its body. */
export function isServerReply(reply: unknown): boolean {
  const { retcode, body }: { retcode?: unknown; body?: unknown } = Object(reply)
  return Number.isInteger(retcode) && (retcode !== errorCode.OK || (typeof body === 'object' && body !== null))
}
