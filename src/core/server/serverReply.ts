import type { HttpReply } from '@/kit/io/http'
import { errorCode } from './errorCode'

/** What the server answers to a command. */
export interface ServerReply<Body = unknown> {
  retcode: number
  body?: Body
  /** A new token for the current user */
  token?: string
}

export interface HttpResponse<Body = unknown> extends HttpReply<ServerReply<Body>> {
  /** The command succeeded. */
  validated?: boolean
}

type Success<Body> = ServerReply<Body> & { body: Body }

/** Whether the command succeeded. */
export function checkRsp<Body>(reply: ServerReply<Body> | null | undefined): reply is Success<Body> {
  return reply?.retcode === errorCode.OK
}
