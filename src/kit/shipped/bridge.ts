import type { Phone } from '../host'
import { TIME_LIMIT, withTimeLimit } from '../io/timeLimit'
import { reportNativeEvent } from '../phone/nativeEvents'

/** What a native shell puts into the page before its scripts run. README.md beside this file describes the messages. */
export interface Shell extends Phone {
  installedApps: string[]
  hasOneClickLogin: boolean
  pushClientId: string
  areNotificationsOn: boolean
  postMessage(json: string): void
}

export type ShellMessage = { id: number; value?: unknown; error?: string } | { event: string; text?: string }

declare global {
  var velmoraShell: Shell | undefined
  interface WindowEventMap {
    shellmessage: CustomEvent<ShellMessage>
  }
}

export function connect(shell: Shell) {
  const waiting = new Map<number, (answer: { value?: unknown; error?: string }) => void>()
  let lastId = Date.now() // a late answer to the page before a reload must not fit a call of this one

  addEventListener('shellmessage', ({ detail: message }) => {
    if ('event' in message) reportNativeEvent(message.event, message.text)
    else waiting.get(message.id)?.(message)
  })

  return {
    /** Sends a message that needs no answer. */
    tell: (name: string, data: object = {}) => shell.postMessage(JSON.stringify({ name, data })),

    /** Rejects when the shell reports an error, or hasn't answered within the limit. */
    call<Value>(name: string, data: object = {}, limit = TIME_LIMIT): Promise<Value> {
      const id = ++lastId
      const answer = new Promise<Value>((resolve, reject) => {
        waiting.set(id, ({ value, error }) =>
          error ? reject(new Error(`${name}: ${error}`)) : resolve(value as Value),
        )
        shell.postMessage(JSON.stringify({ id, name, data }))
      })
      return withTimeLimit(answer, limit).finally(() => waiting.delete(id))
    },
  }
}
