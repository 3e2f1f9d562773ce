import { shallowReactive } from 'vue'
import { eEventType, registerEvent, sendEvent } from '@/core/app/customEvent'
import { registerService } from '@/core/app/services'
import { focusAsk, focusUser, getMyRelations, type Relations } from '@/core/content/social'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { userInfo } from '@/core/user/userConfig'
import { readStorage } from '@/kit/io/storage'
import { CFeedsCategory, Choice, CSchoolTagCategory } from './categories'

interface FeedChannelInfo {
  id: number
  title: string
  shortName: string
}

interface CommunityStart extends Pick<Relations, 'focus_list' | 'focus_ask_list'> {
  feeds_channels: FeedChannelInfo[]
  label_school: { Id: number; Name_Label: string; Name_Full: string; Id_School: string }[]
  /** Ids of the followed school tags */
  school_tags: number[]
  is_focus_list: number
}

const channels = new Choice<CFeedsCategory>({ read: readChannels, write: writeChannels })
const schoolTags = new Choice<CSchoolTagCategory>({ read: getMySchoolTags, write: writeSchoolTags })
const tagsBySchool = new Map<string, CSchoolTagCategory>()
const followedUserIds = new Set<string>()
const followedAskIds = new Set<string>()

const isOffered = ({ is_focus_list }: { is_focus_list?: number }) => is_focus_list === 1

/** The feed of what the user follows; `visible` while the server offers it, at first as it was in the last run. */
export const followCategory = shallowReactive({
  id: 1,
  title: '关注',
  categoryType: 1,
  visible: isOffered(readStorage<{ is_focus_list: number }>('is_focus_list') || {}),
})

// Loading

let registered = false
let initialized = false
let latest: { uid?: string; answer: Promise<void> } | undefined

/** Loads the categories and what the user follows: once, after each login, and with `force`. */
export async function init(force = false) {
  if (!registered) registerEvent(eEventType.LOGIN_SUCCESS, forceInit)
  registered = true
  if (initialized && !force) return
  // Calls of the same user that overlap share an answer.
  if (!latest || latest.uid !== userInfo.getUid) latest = { uid: userInfo.getUid, answer: start() }
  const own = latest
  await own.answer.finally(() => {
    if (latest === own) latest = undefined
  })
}

/** A failure has been told to the user and leaves everything as it was. */
export const forceInit = () => init(true).catch(() => {})

async function start() {
  const { data } = await sendRequest<CommunityStart>(command.cmdCommunityInit)
  if (!checkRsp(data)) return
  const { feeds_channels, label_school, school_tags } = data.body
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
  takeFollowed(data.body)
  followCategory.visible = isOffered(data.body)
  initialized = true
}

function takeFollowed({ focus_list, focus_ask_list }: Partial<Relations>) {
  refill(followedUserIds, focus_list)
  refill(
    followedAskIds,
    focus_ask_list?.map(({ target_id }) => target_id),
  )
}

/** A list that the server left out changes nothing. */
function refill(set: Set<string>, ids?: string[]) {
  if (!ids) return
  set.clear()
  for (const id of ids) set.add(id)
}

// What the user follows

export const getMyFollowed = () => ({
  authorList: followedUserIds,
  schoolList: schoolTags.mine,
  askList: followedAskIds,
})

export async function refreshMyFollowed() {
  await refreshSchoolTag()
  takeFollowed(await getMyRelations())
  return getMyFollowed()
}

/** Asks the server anew what the user follows, and whether that makes a feed. */
export async function refreshVisibility() {
  await refreshMyFollowed()
  const { data } = await sendRequest<{ is_focus_list: number }>(command.cmdIsShowFocusList)
  if (checkRsp(data)) followCategory.visible = isOffered(data.body)
}

/** The new state: 1 followed, 0 not followed; nothing when it did not change. */
export const setMyFollowedUser = async (uid: string, state: 0 | 1) =>
  follow(followedUserIds, uid, await focusUser(uid, state))

/** As setMyFollowedUser, for a question. */
export const setMyFollowedAsk = async (askId: string, state: 0 | 1) =>
  follow(followedAskIds, askId, await focusAsk(askId, state))

function follow(followed: Set<string>, id: string, state?: number | null): number | undefined {
  if (state === undefined || state === null) return undefined
  if (state) followed.add(id)
  else followed.delete(id)
  sendEvent(eEventType.INDEX_REFRESH_CATEGORY)
  return state
}

registerService('feedMgr', { setMyFollowedUser })

// Channels

/** The user's channels as the server keeps them */
export async function getMyCategories(): Promise<FeedChannelInfo[] | null> {
  const { data } = await sendRequest<{ feeds_channels: FeedChannelInfo[] }>(command.getChannels)
  return checkRsp(data) ? data.body.feeds_channels : null
}

async function readChannels() {
  return (await getMyCategories())?.map(({ id }) => id) ?? null
}

async function writeChannels(ids: number[]) {
  const { data } = await sendRequest(command.setChannels, { feeds_channels: ids })
  if (checkRsp(data)) sendEvent(eEventType.INDEX_REFRESH_CATEGORY)
  return checkRsp(data)
}

/** The user's channels. The list stays the same one and follows every change. */
export async function requireOnlyMyCategories(): Promise<CFeedsCategory[]> {
  await init()
  await channels.isKnown()
  return channels.mine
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

/** Makes these the user's channels and saves them. */
export function setMyCategoriesParam(ids: number[]) {
  channels.choose(ids)
  return channels.save()
}

// School tags

export async function getMySchoolTags(): Promise<number[] | null> {
  const { data } = await sendRequest<{ school_tags: number[] }>(command.getSchoolTags)
  return checkRsp(data) ? data.body.school_tags : null
}

async function writeSchoolTags(ids: number[]) {
  const { data } = await sendRequest(command.setSchoolTags, { school_tags: ids })
  return checkRsp(data)
}

export const setMySchoolTags = () => schoolTags.save()

export async function refreshSchoolTag() {
  const ids = await getMySchoolTags()
  if (ids) schoolTags.keep(ids)
}

export async function refreshFollowedSchoolTag() {
  await init()
  await refreshSchoolTag()
}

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
