import { requestBody } from '@/core/client/requests'
import { type Channel, groupSubjects } from '@/core/content/channels'
import type { CircleInfo } from '@/core/content/records'
import { getUpImageFullUrl } from '@/core/server/pictures'

export interface Tile {
  /** Of the circle */
  id: string
  name: string
  picture: string
}

/** Circles under one heading of the right column */
export interface CircleGroup {
  title: string
  circles: Tile[]
}

/** An entry of the left column with its groups: one for each subject set, or a single one. */
export interface Section {
  title: string
  hasSubjects: boolean
  groups: CircleGroup[]
}

const ALL_AT_ONCE = 9999

/** The channels with their circles. When only the circles fail to load, the channels come without groups. */
export async function loadSections() {
  const channels = await loadChannels()
  if (!channels) return undefined
  const class_type_list = channels.filter(({ groups }) => !groups.length).map(({ _id }) => _id)
  const query = { anchor: '', limit: ALL_AT_ONCE, search_key: '', dist_id: '', class_type_list }
  const circles = (await requestBody('cmdQueryCircle1', query))?.circle_list
  const sections = sortIntoSections(channels, circles ?? [])
  return { sections: circles ? sections : sections.map((one) => ({ ...one, groups: [] })), isComplete: !!circles }
}

async function loadChannels() {
  const community = await requestBody('cmdQueryChannel', {})
  const sets = community && (await requestBody('cmdGetSubjectSetList', {}))?.list
  if (!sets) return undefined
  const placeOf = ({ name }: { name: string }) => sets.findIndex((set) => set.name === name)
  const channels = groupSubjects(community.channel_list, sets)
  for (const { groups } of channels) groups.sort((a, b) => placeOf(a) - placeOf(b))
  return channels
}

/** A circle goes by its subject where it has one, else by its channel. One that fits no group is left out. */
function sortIntoSections(channels: Channel[], circles: CircleInfo[]): Section[] {
  const bySubject = new Map<string, CircleGroup>()
  const byChannel = new Map<string, CircleGroup>()

  function openGroup(title: string, ids: string[], lookUp: Map<string, CircleGroup>) {
    const group: CircleGroup = { title, circles: [] }
    for (const id of ids) lookUp.set(id, group)
    return group
  }

  const sections = channels.map(({ _id, title, groups }) => ({
    title,
    hasSubjects: groups.length > 0,
    groups: groups.length
      ? groups.map(({ name, subjectIds }) => openGroup(name, subjectIds, bySubject))
      : [openGroup(title, [_id], byChannel)],
  }))
  for (const circle of circles) {
    const group = circle.class_type ? bySubject.get(circle.class_type) : byChannel.get(circle.dist_id)
    group?.circles.push(toTile(circle))
  }
  return sections
}

const toTile = ({ _id, title, pic, icon }: CircleInfo): Tile => ({
  id: _id,
  name: title,
  picture: getUpImageFullUrl(pic || icon),
})

/** In the user's own order */
export async function loadMyCircles(): Promise<Tile[] | undefined> {
  const body = await requestBody('cmdQueryMyCircle', {})
  return body?.circle_list
    .sort((a, b) => a.index - b.index)
    .map(({ circle_id, name, inco }) => ({ id: circle_id, name, picture: getUpImageFullUrl(inco) }))
}

export const loadRecommended = async () => (await requestBody('cmdRecommendCircle', {}))?.recommend_list.map(toTile)

const REACH = 10

/** Which group is the current one, given how many px each begins below the top of the visible list. */
export function currentGroup(tops: number[]): number {
  const isReached = (top: number, index: number) => (index === tops.length - 1 ? top <= REACH : top < REACH)
  return Math.max(tops.findLastIndex(isReached), 0)
}
