/**
 * What the app and the server agree on. Each owner adds its commands in its own commands.ts:
 *
 *     declare module '@/core/server/contract' {
 *       interface Commands {
 *         viewThread: Reading<{ threadId: string }, ThreadDetail>
 *         DeleteMyThread: Command<{ id: string }>
 *       }
 *     }
 *
 * Within that block Reading, Command, Nothing and Flag need no import. The file must be a module: one without imports
 * says `export {}`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the owners of the commands fill it
export interface Commands {}

/** `data` is what a command carries, `body` what a success answers, and `refusal` the body of a failing code. */
export interface Command<Data = Nothing, Body = Nothing, Refusal = Nothing> {
  data: Data
  body: Body
  refusal: Refusal
}

/**
 * A command that only reads, so that a lost answer harms nobody. It may count a view, or mark as seen what it answers.
 */
export interface Reading<Data = Nothing, Body = Nothing, Refusal = Nothing> extends Command<Data, Body, Refusal> {
  onlyReads: true
}

/** A record without fields. Unlike `{}` it refuses any that it is given. */
export interface Nothing {
  nothing?: undefined
}

export type CommandName = keyof Commands
/** The commands that only read */
export type ReadingName = {
  [Name in CommandName]: Commands[Name] extends { onlyReads: true } ? Name : never
}[CommandName]
/** The commands that change something */
export type ActionName = Exclude<CommandName, ReadingName>
export type DataOf<Name extends CommandName> = Commands[Name]['data']
export type BodyOf<Name extends CommandName> = Commands[Name]['body']
export type RefusalOf<Name extends CommandName> = Commands[Name]['refusal']

/** How the server says yes and no. */
export type Flag = 0 | 1
