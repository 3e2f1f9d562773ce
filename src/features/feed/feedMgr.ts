import { shallowReactive } from 'vue'
import { eEventType, registerEvent, sendEvent } from '@/core/base/customEvent'
import { requestBody, submit } from '@/core/client/requests'
import { shareLoad } from '@/core/client/shareLoad'
import { takeFollowed } from '@/core/content/people/follows'
import { markedIds } from '@/core/content/people/marks'
import { getMyRelations } from '@/core/content/people/social'
import { number, shaped } from '@/kit/check'
import { readStorage } from '@/kit/io/storage'
import { CFeedsCategory, Choice, CSchoolTagCategory } from './channels/categories'

const channels = new Choice<CFeedsCategory>({ read: readChannels, write: writeChannels })
const schoolTags = new Choice<CSchoolTagCategory>({ read: getMySchoolTags, write: writeSchoolTags })
const tagsBySchool = new Map<string, CSchoolTagCategory>()

const isOffered = (offer?: { is_focus_list: number }) => offer?.is_focus_list === 1

/** The feed of what the user follows; `visible` while the server offers it, at first as it was in the last run. */
export const followCategory = shallowReactive({
  id: 1,
  title: '关注',
  categoryType: 1,
  visible: isOffered(readStorage('is_focus_list', shaped({ is_focus_list: number }))),
})

// Loading

let registered = false
let initialized = false

/** Loads the categories and what the user follows: once, after each login, and with `force`. A failure changes nothing. */
export async function init(force = false) {
  if (!registered) registerEvent(eEventType.LOGIN_SUCCESS, forceInit)
  registered = true
  if (!initialized || force) await start()
}

export const forceInit = () => init(true)

/** Until then a category that isn't found may exist all the same. */
export const isLoaded = () => initialized

const start = shareLoad(async () => {
  const body = await requestBody('cmdCommunityInit', {})
  if (!body) return
  const { feeds_channels, label_school, school_tags } = body
  for (const { id, title, shortName } of feeds_channels) {
    channels.all.set(id, new CFeedsCategory(channels, id, title, shortName))
  }
  for (const { Id, Name_Label, Name_Full, Id_School } of label_school) {
    const tag = new CSchoolTagCategory(schoolTags, Id, Name_Label, Name_Full, Id_School)
    schoolTags.all.set(Id, tag)
    tagsBySchool.set(Id_School, tag)
  }
  channels.keep(null)
  schoolTags.keep(school_tags)
  takeFollowed(body)
  followCategory.visible = isOffered(body)
  initialized = true
})

// What the user follows

export const getMyFollowed = () => ({
  authorList: markedIds('user'),
  schoolList: schoolTags.mine,
  askList: markedIds('question'),
})

export async function refreshMyFollowed() {
  await schoolTags.renew()
  await getMyRelations()
  return getMyFollowed()
}

/** Not used yet. Asks the server anew what the user follows, and whether that makes a feed. */
export async function refreshVisibility() {
  await refreshMyFollowed()
  const body = await requestBody('cmdIsShowFocusList', {})
  if (body) followCategory.visible = isOffered(body)
}

// Channels

/** The user's channels as the server keeps them */
async function getMyCategories() {
  return (await requestBody('getChannels', {}))?.feeds_channels ?? null
}

async function readChannels() {
  return (await getMyCategories())?.map(({ id }) => id) ?? null
}

async function writeChannels(ids: number[]) {
  const isSaved = Boolean(await submit('setChannels', { feeds_channels: ids }))
  if (isSaved) sendEvent(eEventType.INDEX_REFRESH_CATEGORY)
  return isSaved
}

/** The user's channels; nothing when the server doesn't tell. The list stays the same one and follows every change. */
export async function requireOnlyMyCategories(): Promise<CFeedsCategory[] | undefined> {
  await init()
  if (await channels.isKnown()) return channels.mine
}

export async function getAllCategories(): Promise<CFeedsCategory[]> {
  await init()
  await channels.isKnown()
  return [...channels.all.values()]
}

export async function getCategoryById(id: number): Promise<CFeedsCategory | undefined> {
  await init()
  return channels.all.get(id)
}

/** Gives the user's channels another order; `setMyCategories` saves it. */
export const sortMyCategories = (sorted: CFeedsCategory[]) => channels.choose(sorted.map(({ id }) => id))

export const setMyCategories = () => channels.save()

/** Not used yet. Makes these the user's channels and saves them. */
export function setMyCategoriesParam(ids: number[]) {
  channels.choose(ids)
  return channels.save()
}

// School tags

async function getMySchoolTags(options?: { canWait: boolean }): Promise<number[] | null> {
  return (await requestBody('getSchoolTags', {}, options))?.school_tags ?? null
}

async function writeSchoolTags(ids: number[]) {
  return Boolean(await submit('setSchoolTags', { school_tags: ids }))
}

/** Not used yet. */
export const setMySchoolTags = () => schoolTags.save()

/** Asks again which schools the user follows. Only the buttons show that, so the page's content goes first. */
export async function refreshFollowedSchoolTag() {
  await init()
  await schoolTags.renew()
}

/** Not used yet. */
export async function requireFollowedSchoolTag(): Promise<CSchoolTagCategory[]> {
  await init()
  return schoolTags.mine
}

export async function getSchoolTagById(id: number): Promise<CSchoolTagCategory | undefined> {
  await init()
  return schoolTags.all.get(id)
}

export async function getSchoolTagBySchoolId(id: string): Promise<CSchoolTagCategory | undefined> {
  await init()
  return tagsBySchool.get(id)
}
