/** The server could not be reached, or what it sent is no reply. The user has seen the network toast. */
export class NoAnswer extends Error {}

/** The command never left the phone, so nothing can have come of it. */
export class NotSent extends NoAnswer {}

/** For `catch`: the user knows of a missing answer already, while any other error is a defect and goes on. */
export function ignoreNoAnswer(error: unknown): undefined {
  if (!(error instanceof NoAnswer)) throw error
}
