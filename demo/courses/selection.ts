/*
 * Serves course selection: the filters on offer, the number of matches, the matches themselves and
 * the apps a user viewed lately. Counting and listing share `matching`, so the count agrees with
 * the full list for the same filter. Per user it remembers whether the filters were ever fetched,
 * and it reads and clears the view history.
 */
import type { AppFilter, AppFilterItem } from '../../src/features/courses/selection/records.ts'
import { listOf, number, shaped, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { threadsIn } from '../circles/threadLists.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { keptByUser } from '../frame/store.ts'
import { type App, isOfSubject, listedApps } from './apps.ts'
import { sortedBy } from './catalogue.ts'
import { filterChoices, filterGroups, RANGE } from './filters.ts'
import { forgetViews, viewedApps } from './history.ts'
import { appListItem, circleOf } from './views.ts'

/** A user is pointed at "更多" until they have looked into it. */
const morePanel = keptByUser('more filters', () => ({ wasOpened: false }))

/** One of the group's picks is enough. */
function meets(app: App, { select_mode, content_id, content_id_list, lower, upper }: AppFilterItem) {
  // An upper bound of 0 means none: for 10 and 0, an app with 14 weekly lessons passes and one
  // with 7 does not.
  if (select_mode === RANGE) return app.weeklyLessons >= lower && app.weeklyLessons <= (upper || Infinity)
  // Single and multiple picks are tested as one list. An empty `content_id` equals no choice id,
  // so it does no harm beside a filled list, but an item without any pick matches no app.
  return [content_id, ...content_id_list].some((id) => app.choices.includes(id))
}

/**
 * Every item has to be met, while inside an item one pick will do. An empty filter list lets each
 * app of the subject and kind through.
 */
const matching = ({ subject_id, class_id, filter_list }: AppFilter) =>
  listedApps.filter(
    (app) =>
      isOfSubject(app, subject_id) &&
      (!class_id || app.kind.id === class_id) &&
      filter_list.every((item) => meets(app, item)),
  )

/** Course selection has one sort way more than the catalogue: the apps with the busiest circles first. */
function ordered(sortKey: string, list: App[], viewer: User) {
  if (sortKey !== 'thread_count') return sortedBy(sortKey, list)
  // Threads are counted once per app before sorting, rather than again in each comparison. The
  // count is taken for this viewer, as `threadsIn` gets the user.
  const counted = list.map((app) => ({ app, threads: threadsIn(circleOf(app)._id, viewer).length }))
  return counted.sort((one, other) => other.threads - one.threads).map(({ app }) => app)
}

const SUBJECT = { subject_id: text }
const BOUNDS = { lower: number, upper: number }
const ITEM = { type_id: text, select_mode: number, content_id: text, content_id_list: listOf(text), ...BOUNDS }
const FILTER = { ...SUBJECT, class_id: text, filter_list: listOf(shaped(ITEM)) }

on('filterFilter', {}, ({ user }) => {
  // Fetching the filters is what counts as having opened the panel. From then on
  // `cmdGetUserBrowserApp` answers with `prompt_select_more` 0.
  morePanel(user.uid).wasOpened = true
  return { list: [...filterGroups, ...filterChoices] }
})

on('appFilterCount', { takes: FILTER }, ({ data }) => ({ count: matching(data).length }))

on('appFilter', { takes: { ...FILTER, anchor: text, limit: number, sort_key: text } }, ({ data, user }) => {
  // Ordering comes before paging, so that pages continue one ranking instead of each being sorted
  // by itself.
  const { entries, anchor } = pageOf(ordered(data.sort_key, matching(data), user), data.anchor, data.limit)
  return { list: entries.map(appListItem), anchor }
})

on('cmdGetUserBrowserApp', { takes: SUBJECT }, ({ data, user }) => ({
  list: viewedApps(user.uid, data.subject_id).map(({ id, pic, title }) => ({ id, pic, name: title })),
  prompt_select_more: morePanel(user.uid).wasOpened ? 0 : 1,
}))

on('cmdClearBrowserApp', { takes: SUBJECT }, ({ data, user }) => {
  forgetViews(user.uid, data.subject_id)
  return {}
})
