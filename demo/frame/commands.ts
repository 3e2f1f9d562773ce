import { errorCode } from '../../src/core/server/errorCode.ts'
import { sign } from '../../src/core/server/sign.ts'
import { type Checked, type Fields, record, text, wrongField } from '../../src/kit/check.ts'
import { type Level, type User, userOfToken } from '../account/users.ts'

export interface Reply {
  retcode: number
  body: object
}

interface Rules<Shape extends Fields> {
  /** The lowest level that may send the command; 0, the default, lets in visitors and apps without a token. */
  auth?: Level
  /** Others read what the command carries, so muted accounts are refused. */
  posting?: boolean
  /** The fields that the command takes. A wrong type answers ERR_MSG_PARAM. */
  takes?: Shape
}

interface Call<Shape extends Fields> {
  data: Checked<Shape>
  user: User
}

interface Command {
  rules: Rules<Fields>
  run(call: { data: Record<string, unknown>; user: User }): unknown
}

const commands = new Map<string, Command>()

class Refusal extends Error {
  constructor(readonly reply: Reply) {
    super(`retcode ${reply.retcode}`)
  }
}

/** Ends the running command with a failing code. */
export function fail(retcode: number, body: object = {}): never {
  throw new Refusal({ retcode, body })
}

/** Answers a command: `run` gives the reply's body, or nothing for an empty one. */
export function on<Shape extends Fields>(
  path: string,
  rules: Rules<Shape>,
  run: (call: Call<Shape>) => object | undefined,
) {
  commands.set(path, { rules, run: ({ data, user }) => run({ data: data as Checked<Shape>, user }) })
}

/** The reply to a command's envelope; nothing for a command that nobody answers. */
export function answer(path: string, envelope: unknown): Reply | undefined {
  const command = commands.get(path)
  if (!command) return
  try {
    const { data, user } = open(envelope)
    admit(user, command.rules)
    const wrong = wrongField(data, command.rules.takes ?? {})
    if (wrong) {
      console.warn(`[demo] ${path}: "${wrong}" can't be ${JSON.stringify(data[wrong])}`)
      fail(errorCode.ERR_MSG_PARAM)
    }
    return { retcode: errorCode.OK, body: Object(command.run({ data, user }) ?? {}) }
  } catch (error) {
    if (error instanceof Refusal) return error.reply
    throw error
  }
}

function open(envelope: unknown) {
  const { common, data } = record(envelope) ? envelope : {}
  if (!record(common) || !record(data) || !text(common.token)) fail(errorCode.ERR_MSG_PARAM)
  if (common.sign !== sign(data, common.token)) fail(errorCode.ERR_MSG_SIGN)
  const user = userOfToken(common.token) ?? fail(errorCode.ERR_MSG_INVALID_USER)
  return { data, user }
}

function admit(user: User, { auth = 0, posting }: Rules<Fields>) {
  if (user.state === 'frozen') fail(errorCode.ERR_MSG_USER_FROZEN)
  if (user.level < auth) fail(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW)
  if (posting && user.state === 'muted') fail(errorCode.ERR_USER_FORBID)
}
