import { expect, onTestFinished, vi } from 'vitest'
import { command } from '@/core/server/command'
import { setAppSource } from '@/core/server/config'
import type { BodyOf, CommandName, DataOf } from '@/core/server/contract'
import { markUserRestored } from '@/core/session/userInfo'
import { settings } from '@/settings'
import { tableDocument } from '../../demo/core/tables/tables.ts'

/** A test names only the fields that matter to it. */
export type Sketch<Value> = Value extends object ? { [Key in keyof Value]?: Sketch<Value[Key]> } : Value

class RawReply {
  constructor(readonly content: unknown) {}
}

/** In place of a body: whatever the server sends, as it stands. */
export const rawReply = (content: unknown) => new RawReply(content)

/** In place of a body: a failing code. */
export const refusal = (retcode: number, body?: object) => rawReply({ retcode, body })

/** An answer that never arrives, for lack of a network. */
export const offline = () => Promise.reject(new TypeError('Failed to fetch'))

type Outcome<Name extends CommandName> = Sketch<BodyOf<Name>> | RawReply

export type Answers = {
  [Name in CommandName]?: Outcome<Name> | ((data: DataOf<Name>) => Outcome<Name> | Promise<Outcome<Name>>)
}

const ADDRESSES = { url_api: 'http://api', url_upload: 'http://upload', url_cdn: 'http://cdn', h5_root: 'http://web' }

/**
 * Stands in for the servers during one test, below all of the app's own code. It has the demo's tables and texts. A
 * command that it was not told to answer fails the test; `others` answers any further address that holds its key.
 */
export function fakeServer(first: Answers = {}, others: Record<string, (body: unknown) => unknown> = {}) {
  const answers = { ...first }
  const arrived: { name: CommandName; token: string; data: object }[] = []
  const unexpected: string[] = []
  onTestFinished(() => expect(unexpected, 'requests that the test has no answer for').toEqual([]))

  async function contentOf(url: string, body: unknown) {
    const other = Object.keys(others).find((part) => url.includes(part))
    if (other) return others[other]!(body)
    if (url.startsWith(settings.configUrl)) return { ...ADDRESSES, json_version: '1' }
    const table = tableDocument(/\/json\/(\w+)\.json$/.exec(url)?.[1] ?? '')
    if (table) return table

    const name = (Object.keys(answers) as CommandName[]).find((one) => url === `${ADDRESSES.url_api}/${command(one)}`)
    if (!name) {
      unexpected.push(url)
      return offline()
    }
    const { common, data } = JSON.parse(String(body))
    arrived.push({ name, token: common.token, data })
    const answer: unknown = answers[name]
    const outcome = typeof answer === 'function' ? await answer(data) : answer
    return outcome instanceof RawReply ? outcome.content : { retcode: 0, body: outcome }
  }

  // No real Response: reading one takes turns of the event loop, which fake timers don't give.
  vi.stubGlobal('fetch', async (url: string, { body, signal }: RequestInit = {}) => {
    const givenUp = new Promise<never>((_, reject) => signal?.addEventListener('abort', reject))
    const content = await Promise.race([contentOf(url, body), givenUp])
    const text = typeof content === 'string' ? content : JSON.stringify(content)
    return { ok: true, status: 200, headers: [], text: async () => text, blob: async () => new Blob([text]) }
  })
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'debug').mockImplementation(() => {})
  setAppSource(0)
  markUserRestored()

  return {
    /** The commands in the order in which they came */
    arrived,
    /** The data of each command of that name */
    sent: <Name extends CommandName>(name: Name) =>
      arrived.filter((one) => one.name === name).map(({ data }) => data as DataOf<Name>),
    /** Adds answers, or replaces them from now on. */
    answer: (more: Answers) => void Object.assign(answers, more),
  }
}

/** An answer that the test gives when it likes. */
export function pending<Value>() {
  let resolve = (_: Value) => {}
  const promise = new Promise<Value>((done) => {
    resolve = done
  })
  return { answer: () => promise, resolve }
}
