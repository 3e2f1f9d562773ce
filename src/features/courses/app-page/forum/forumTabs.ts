/*
 * Defines the tabs of an app's forum, each a title with the filter that its threads are queried
 * by, and picks the tabs that suit an app.
 */
import { newThreadType } from '@/core/content/enums'
import type { OnlineApp } from '../../records'
import type { ForumFilter } from '../commands'

export interface ForumTab {
  title: string
  filter: ForumFilter
}

/**
 * The base of the tabs' filters; each tab replaces a single field of it.
 */
const ALL: ForumFilter = { sort_key: '', type_list: [0, 1, 2, 3, 4, 5], good: -1 }

export const forumTabs = {
  newestReply: { title: '最新回复', filter: { ...ALL, sort_key: 'last_reply_ts' } },
  newestPublished: { title: '最新发布', filter: { ...ALL, sort_key: 'ts' } },
  questions: { title: '问答', filter: { ...ALL, type_list: [newThreadType.ASK] } },
  essence: { title: '精华', filter: { ...ALL, good: 1 } },
} satisfies Record<string, ForumTab>

/**
 * With no questions and 3 essence threads, an app gets three tabs: the two sorted ones, then 精华.
 */
export const forumTabsOf = (app: Pick<OnlineApp, 'thread_ask_count' | 'thread_good_count'>): ForumTab[] => [
  forumTabs.newestReply,
  forumTabs.newestPublished,
  ...(app.thread_ask_count > 0 ? [forumTabs.questions] : []),
  ...(app.thread_good_count > 0 ? [forumTabs.essence] : []),
]
