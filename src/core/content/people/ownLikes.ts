import { shallowReactive } from 'vue'
import { userInfo } from '@/core/session/userInfo'

/** What each user has liked in this run, or no longer likes */
const likes = shallowReactive(new Map<string, boolean>())

const keyOf = (id: string) => `${userInfo.getUid} ${id}`

export const noteLike = (id: string, isOn: boolean) => void likes.set(keyOf(id), isOn)

/** The like of something as it was loaded, with what the user has done since on any page. It is reactive. */
export function ownLike(id: string, loaded: { isOn: boolean; count: number }) {
  const isOn = likes.get(keyOf(id)) ?? loaded.isOn
  return { isOn, count: loaded.count + Number(isOn) - Number(loaded.isOn) }
}
