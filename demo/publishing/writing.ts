/*
 * Checks, moderates and stores what gets published. The tables of checks tell what a command
 * takes; placeOf and channelOf turn its ids into what a thread keeps. publish puts a new thread on
 * top and save changes one in place, both after moderate has passed the words, so a refused text
 * leaves the list as it was.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { type Checked, listOf, number, oneOf, shaped, text, textOrNumber } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { circles } from '../circles/circles.ts'
import { placesIn, provinces } from '../core/regions.ts'
import { now } from '../frame/clock.ts'
import { fail } from '../frame/commands.ts'
import { existing, type Thread, threads } from '../reading/threads.ts'

// What the commands that publish something share. All that is published stands among the threads, the newest on top.

/** Who may publish */
export const WRITER = { auth: 2, posting: true } as const

export const anything = (value: unknown): value is unknown => value !== null

const media = shaped({ type: oneOf('image', 'video'), url: text })
export const thumbnail = (value: unknown) => text(value) || media(value)

/** Blocks as JSON; a video thread has none. */
export function blocks(value: unknown): value is string {
  // The empty string passes before it could reach JSON.parse, which would throw on it; a throw
  // from broken JSON becomes false.
  try {
    return value === '' || (text(value) && Array.isArray(JSON.parse(value)))
  } catch {
    return false
  }
}

export const CONTENT = { contentHtml: blocks, thumbnails: listOf(thumbnail) }
export const AGES = { lower_age: number, upper_age: number }
export const PLACE = { ...AGES, circle: text, tag_area: listOf(textOrNumber) }

const FORBIDDEN = '违禁词'

/** Refuses texts with the forbidden word. */
export function moderate(...texts: string[]) {
  if (texts.some((text) => text.includes(FORBIDDEN))) fail(errorCode.ERR_WEIXIN_CONTENT_SECURITY)
}

export function publish(kind: 't' | 'q' | 's' | 'd', user: User, content: Partial<Thread>) {
  const empty = { title: '', text: '', channel: 0, likes: 0, comments: 0 }
  const timestamp = now()
  // Later entries win: content replaces the defaults but cannot set id, by or timestamp. With 40
  // threads in the list, the next one of kind t gets the id t2040.
  const thread: Thread = { ...empty, ...content, id: `${kind}${2000 + threads().length}`, by: user.uid, timestamp }
  moderate(thread.title, thread.contentHtml ?? '')
  threads().unshift(thread)
  return thread
}

/** Saves what the user has published before. */
export function save(id: string, user: User, { settings, ...content }: Partial<Thread>) {
  const thread = existing(id)
  if (thread.by !== user.uid) fail(errorCode.ERR_NOT_MY_THING)
  moderate(content.title ?? '', content.contentHtml ?? '')
  // Settings merge key by key, the rest is replaced whole: a save with ages alone keeps
  // circle_list, while a new more drops the old one.
  Object.assign(thread, content, { settings: { ...thread.settings, ...settings } })
}

const places = provinces.flatMap((province, index) => [province, ...placesIn(index)])

/** The circle and the area behind their ids. */
export const placeOf = ({ lower_age, upper_age, circle, tag_area }: Checked<typeof PLACE>) => ({
  lower_age,
  upper_age,
  circle_list: circles.filter(({ _id }) => _id === circle),
  tag_area: tag_area.flatMap((id) => {
    // Ids come as text or number and are compared as text. Unknown ones are dropped.
    const place = places.find(({ value }) => value === String(id))
    return place ? { id: place.value, name: place.label } : []
  }),
})

/**
 * An unknown circle gives 0, the same channel that publish starts from.
 */
export const channelOf = (circle: string) => Number(circles.find(({ _id }) => _id === circle)?.dist_id ?? 0)
