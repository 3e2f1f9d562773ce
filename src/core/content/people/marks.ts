import { shallowReactive } from 'vue'
import type { Flag } from '@/core/server/contract'
import { userInfo } from '@/core/session/userInfo'

/** What a mark says of its id: that the user likes it */
type Kind = 'like'

/** What each user has switched in this run, on any page. What was loaded holds for all else. */
const marks = shallowReactive(new Map<string, boolean>())
const underWay = new Map<string, Promise<Flag | undefined>>()

const keyOf = (kind: Kind, id: string) => `${userInfo.getUid} ${kind} ${id}`

/** Whether a mark is on, given how it was loaded. It is reactive. */
export const isMarked = (kind: Kind, id: string, loaded = false) => marks.get(keyOf(kind, id)) ?? loaded

/** How many users have set a mark, given how it was loaded. It is reactive. */
export const countMarks = (kind: Kind, id: string, loaded: boolean, count: number) =>
  count + Number(isMarked(kind, id, loaded)) - Number(loaded)

/** The server has taken a mark. All pages show it from now on. */
export const setMark = (kind: Kind, id: string, isOn: boolean) => void marks.set(keyOf(kind, id), isOn)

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

async function sendWishes(key: string, before: boolean | undefined, send: (state: Flag) => Promise<Flag | undefined>) {
  let known = before
  while (true) {
    const wish = marks.get(key)
    const state = await send(wish ? 1 : 0)
    if (state === undefined) {
      if (known === undefined) marks.delete(key)
      else marks.set(key, known)
      return
    }
    known = state === 1
    if (marks.get(key) !== wish) continue
    marks.set(key, known)
    return state
  }
}
