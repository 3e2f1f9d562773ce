/**
 * What the app and the server agree on. Each owner adds its commands in its own commands.ts:
 *
 *     declare module '@/core/server/contract' {
 *       interface Commands {
 *         viewThread: Command<{ threadId: string }, ThreadDetail>
 *       }
 *     }
 *
 * Within that block Command, Nothing and Flag need no import. The file must be a module: one without imports says
 * `export {}`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the commands fill it
export interface Commands {}

/** `data` is what a command carries, `body` what a success answers, and `refusal` the body of a failing code. */
export interface Command<Data = Nothing, Body = Nothing, Refusal = Nothing> {
  data: Data
  body: Body
  refusal: Refusal
}

/** A record without fields. Unlike `{}` it refuses any that it is given. */
export interface Nothing {
  nothing?: undefined
}

export type CommandName = keyof Commands
export type DataOf<Name extends CommandName> = Commands[Name]['data']
export type BodyOf<Name extends CommandName> = Commands[Name]['body']
export type RefusalOf<Name extends CommandName> = Commands[Name]['refusal']

/** How the server says yes and no. */
export type Flag = 0 | 1
