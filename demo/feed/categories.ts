/*
 * Keeps which channels, added categories and school tags each user has chosen, and answers the
 * commands that read or replace them. The setters overwrite a whole list in the state of `chosen`,
 * and the getters read it from there on the next request. School tags also reach beyond the
 * settings: together with the followed users they decide whether the app is offered the feed of
 * followed content.
 */
import { listOf, number, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { shrinkingPage } from '../frame/paging.ts'
import { keptByUser } from '../frame/store.ts'
import { FOLLOWED_SCHOOL_TAGS } from '../people/favourites.ts'
import { relations } from '../people/social.ts'
import { taggedSchools } from '../schools/schools.ts'
import { channels } from './channels.ts'

/** The categories that a user has chosen, as ids. `added` are the channels that came on top of the first ones. */
const chosen = keptByUser('categories', (uid) => ({
  channels: [11, 13, 14, 15, 17],
  added: [] as number[],
  schoolTags: FOLLOWED_SCHOOL_TAGS[uid] ?? [],
}))

export const followedSchoolTags = (uid: string) => chosen(uid).schoolTags

/**
 * One followed user or one school tag is enough. The app gets 1 or 0, not a boolean.
 */
const isFollowing = (uid: string) => Number(relations(uid).follows.size > 0 || followedSchoolTags(uid).length > 0)

// `feeds_channels` carries the full catalogue here, whereas `getChannels` sends just the user's
// own choice.
on('cmdCommunityInit', {}, ({ user }) => {
  const { follows, followedQuestions } = relations(user.uid)
  return {
    is_focus_list: isFollowing(user.uid),
    feeds_channels: channels,
    label_school: taggedSchools.map(({ tag, id, name, label }) => ({
      Id: tag,
      Name_Label: label,
      Name_Full: name,
      Id_School: id,
    })),
    school_tags: chosen(user.uid).schoolTags,
    focus_list: [...follows],
    focus_ask_list: [...followedQuestions].map((target_id) => ({ target_id })),
  }
})

on('cmdIsShowFocusList', {}, ({ user }) => ({ is_focus_list: isFollowing(user.uid) }))

// Keeps the order in which the user put her channels. An id that matches no channel yields an
// empty array, which `flatMap` drops, so stored ids may be unknown without breaking the answer.
on('getChannels', {}, ({ user }) => ({
  feeds_channels: chosen(user.uid).channels.flatMap((id) => channels.find((channel) => channel.id === id) ?? []),
}))

on('setChannels', { takes: { feeds_channels: listOf(number) } }, ({ data, user }) => {
  chosen(user.uid).channels = data.feeds_channels
})

on('getActiveCategories', {}, ({ user }) => ({ categories: chosen(user.uid).added }))

on('activeSetCategories', { takes: { categories: listOf(number) } }, ({ data, user }) => {
  chosen(user.uid).added = data.categories
})

on('getSchoolTags', {}, ({ user }) => ({ school_tags: chosen(user.uid).schoolTags }))

// Reads the tags of the author named in the request, not those of the caller.
on('getSchoolTagsByUid', { takes: { author_id: text, anchor: text } }, ({ data }) => {
  const { entries, anchor } = shrinkingPage(chosen(data.author_id).schoolTags, data.anchor)
  return { school_tags: entries, anchor }
})

// The only command here that asks for level 1: a user below it may read tags but not set them.
on('setSchoolTags', { auth: 1, takes: { school_tags: listOf(number) } }, ({ data, user }) => {
  chosen(user.uid).schoolTags = data.school_tags
})

/** It feeds the real server's choice of what to recommend. The demo recommends by date, so it has nothing to keep. */
on('cmdReadFromRecommend', { takes: { thread_id: text } }, () => undefined)
