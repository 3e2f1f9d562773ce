import { shallowReactive } from 'vue'
import type { Flag } from '@/core/server/contract'
import { userInfo } from '@/core/session/userInfo'
import { onAppLeave } from '@/kit/app'

/** What a user can do to an id: like it, collect it, or follow the user, question or circle that it names */
type Kind = 'like' | 'collection' | 'user' | 'question' | 'circle'

/**
 * What each user is known to have marked, or not: as the server has listed it, and as the user has changed it since, on
 * any page. For all else that holds which was loaded with a record.
 */
const marks = shallowReactive(new Map<string, boolean>())
/** The kinds of which the server has listed all that a user has marked */
const listedKinds = shallowReactive(new Set<string>())
const underWay = new Map<string, Promise<Flag | undefined>>()

const keyOf = (kind: Kind, id: string) => `${userInfo.getUid} ${kind} ${id}`

/** Whether the user has marked an id, given how it was loaded. It is reactive. */
export const isMarked = (kind: Kind, id: string, loaded: boolean | number = false) =>
  marks.get(keyOf(kind, id)) ?? Boolean(loaded)

/** Whether isMarked can be asked without a record that tells. It is reactive. */
export const isMarkKnown = (kind: Kind, id: string) => marks.has(keyOf(kind, id)) || listedKinds.has(keyOf(kind, ''))

/** How many users have marked an id, given how it was loaded. It is reactive. */
export const countMarks = (kind: Kind, id: string, loaded: boolean | number, count: number) =>
  count + Number(isMarked(kind, id, loaded)) - Number(loaded)

/** The server has taken a mark. All pages show it from now on. */
export const setMark = (kind: Kind, id: string, isOn: boolean) => void marks.set(keyOf(kind, id), isOn)

/** The server has listed all that the user has marked. */
export function takeMarks(kind: Kind, ids: string[]) {
  const listed = new Set(ids.map((id) => keyOf(kind, id)))
  const known = [...marks.keys()].filter((key) => key.startsWith(keyOf(kind, '')))
  for (const key of [...known, ...listed]) if (!underWay.has(key)) marks.set(key, listed.has(key))
  listedKinds.add(keyOf(kind, ''))
}

/** All ids that the user is known to have marked */
export function markedIds(kind: Kind) {
  const start = keyOf(kind, '')
  const keys = [...marks].flatMap(([key, isOn]) => (isOn && key.startsWith(start) ? key : []))
  return new Set(keys.map((key) => key.slice(start.length)))
}

/**
 * Shows a mark at once and sends it; `send` gives the new state, or nothing after a failure, which takes the mark back.
 * What the user wishes meanwhile waits, and only the last of it is sent. Answers how it ends.
 */
export function switchMark(kind: Kind, id: string, wish: Flag, send: (state: Flag) => Promise<Flag | undefined>) {
  const key = keyOf(kind, id)
  const before = marks.get(key)
  marks.set(key, wish === 1)
  const end = underWay.get(key) ?? sendWishes(key, before, send).finally(() => underWay.delete(key))
  underWay.set(key, end)
  return end
}

async function sendWishes(key: string, known: boolean | undefined, send: (state: Flag) => Promise<Flag | undefined>) {
  const sendLatest = () => {
    const wish = marks.get(key)
    return { wish, answer: send(wish ? 1 : 0) }
  }
  const sent = [sendLatest()]
  const isOutdated = () => marks.get(key) !== sent.at(-1)!.wish
  // Who closes the app may never see the answer that the last wish waits for.
  const forgetLeaving = onAppLeave(() => isOutdated() && sent.push(sendLatest()))

  let state: Flag | undefined
  for (const { answer } of sent) {
    state = await answer
    if (state === undefined) continue
    known = state === 1
    if (answer === sent.at(-1)!.answer && isOutdated()) sent.push(sendLatest())
  }
  forgetLeaving()
  if (known === undefined) marks.delete(key)
  else marks.set(key, known)
  return state
}
