import { command } from '../../src/core/server/command.ts'
import type { BodyOf, CommandName, DataOf, Nothing } from '../../src/core/server/contract.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { type Check, record, text, wrongField } from '../../src/kit/check.ts'
import { type Level, type User, userOfToken } from '../account/users.ts'
import { sign } from './sign.ts'

export interface Reply {
  retcode: number
  body: object
}

interface Rules<Data, Field extends keyof Data = keyof Data> {
  /** The lowest level that may send the command; 0, the default, lets in visitors and apps without a token. */
  auth?: Level
  /** Others read what the command carries, so muted accounts are refused. */
  posting?: boolean
  /** The fields that the answer reads, each with its check. A wrong type answers ERR_MSG_PARAM. */
  takes?: { [Name in Field]: Check<Data[Name]> }
}

interface Call<Data> {
  data: Data
  user: User
  /** Under which the demo was reached */
  origin: string
}

/** A command without a body is answered with nothing. */
// biome-ignore lint/suspicious/noConfusingVoidType: it is a return type, and a function without `return` has no other
type Answer<Name extends CommandName> = keyof BodyOf<Name> extends keyof Nothing ? void : BodyOf<Name>

interface Command {
  name: CommandName
  rules: Rules<Record<string, unknown>>
  run(call: Call<never>): unknown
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

/** Answers a command with the body that the contract names. */
export function on<Name extends CommandName, Field extends keyof DataOf<Name> = never>(
  name: Name,
  rules: Rules<DataOf<Name>, Field>,
  run: (call: Call<Pick<DataOf<Name>, Field>>) => Answer<Name>,
) {
  const path = command(name)
  const first = commands.get(path)
  if (first) throw new Error(`Two answers for ${path}: ${first.name} and ${name}`)
  commands.set(path, { name, rules, run })
}

const chores: (() => void)[] = []

/** For what a real server does by the clock, and for seeds that are made from what a command or a switch changes. */
export const beforeEachCommand = (chore: () => void) => void chores.push(chore)

export function doChores() {
  for (const chore of chores) chore()
}

const callerListeners: ((user: User) => void)[] = []

/** For what goes by who is using the app. */
export const onEachCaller = (listener: (user: User) => void) => void callerListeners.push(listener)

export const answeredCommands = () => [...commands.values()].map(({ name }) => name)

/** The reply to a command's envelope; nothing for a command that nobody answers. */
export function answer(path: string, envelope: unknown, origin: string): Reply | undefined {
  const known = commands.get(path)
  if (!known) return
  doChores()
  try {
    const { data, user } = open(envelope)
    admit(user, known.rules)
    for (const listener of callerListeners) listener(user)
    const wrong = wrongField(data, known.rules.takes ?? {})
    if (wrong) {
      console.warn(`[demo] ${path}: "${wrong}" can't be ${JSON.stringify(data[wrong])}`)
      fail(errorCode.ERR_MSG_PARAM)
    }
    return { retcode: errorCode.OK, body: Object(known.run({ data: data as never, user, origin }) ?? {}) }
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

function admit(user: User, { auth = 0, posting }: Rules<Record<string, unknown>>) {
  if (user.state === 'frozen') fail(errorCode.ERR_MSG_USER_FROZEN)
  if (user.level < auth) fail(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW)
  if (posting && user.state === 'muted') fail(errorCode.ERR_USER_FORBID)
}
