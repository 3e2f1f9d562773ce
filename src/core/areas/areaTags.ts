import { eEventType, registerEvent } from '@/core/base/customEvent'
import type { ValueOf } from '@/core/base/enumeration'
import { requestBody, sendChange, submit } from '@/core/client/requests'
import { askFor } from '@/core/server/line'
import { type AreaItem, getAreaByDataId, init } from './areas'
import { eAreaTagType } from './enums'

// The places of the signed-in user: one chosen, one located, and those of the children.

type AreaTagType = ValueOf<typeof eAreaTagType>

const { All, Selection, Auto, ChildFiles } = eAreaTagType

const noTags = () => ({ [Selection]: [] as string[], [Auto]: [] as string[], [ChildFiles]: [] as string[] })

let tags = noTags()
let fetched: Promise<boolean> | undefined

registerEvent(eEventType.LOGIN_SUCCESS, () => {
  tags = noTags()
  fetched = undefined
})

function addTag(lists: typeof tags, type: number, code: string) {
  if (type === Selection || type === Auto) lists[type] = [code]
  if (type === ChildFiles) lists[type].push(code)
}

async function fetchTags() {
  const lists = tags
  // Pages share the answer, so that any of them may be waiting for it.
  const body = await askFor(null, () => requestBody('getMyAreaTags', { type: All }))
  if (!body) {
    if (lists === tags) fetched = undefined
    return false
  }
  Object.assign(lists, noTags())
  for (const { type, id } of body.list) addTag(lists, type, id)
  return true
}

async function initTags(refresh = false) {
  await init()
  if (refresh || !fetched) fetched = fetchTags()
  return fetched
}

/** Asks the server for the places anew, and answers whether it told them. */
export const refreshMyAreaTags = () => initTags(true)

/** True when the server has stored the tag. A user who has just chosen the place is told of a refusal. */
export async function setMyAreaTagList(
  type: AreaTagType,
  code: string,
  { isChosen = false } = {},
): Promise<true | undefined> {
  await initTags()
  if (!getAreaByDataId(code)) return void console.warn('area id error')
  const lists = tags
  const send = isChosen ? submit : sendChange
  if (!(await send('setMyAreaTag', { type, id: code }))) return undefined
  addTag(lists, type, code)
  return true
}

/** Not used yet. */
export function getMyAreaTagList(type: AreaTagType): string[] {
  return type === All ? [...new Set([...tags[Selection], ...tags[Auto], ...tags[ChildFiles]])] : [...tags[type]]
}

/** The area that the user chose, else the one that was located; null when there is neither, and nothing while that is unknown. */
export async function getMyCurLocation(refresh = true): Promise<AreaItem | null | undefined> {
  const isKnown = await initTags(refresh)
  return getAreaByDataId(tags[Selection][0] ?? tags[Auto][0] ?? '') ?? (isKnown ? null : undefined)
}

/** Not used yet. Whether the name is part of the current location or of a child's area. */
export async function isExistenceNameInMyLocation(name: string): Promise<boolean> {
  const location = await getMyCurLocation(false)
  return [location, ...tags[ChildFiles].map(getAreaByDataId)].some((area) => area?.fullName.includes(name))
}
