/*
 * Answers catalogue searches for education apps and tells the client which subjects, course kinds
 * and sort ways there are. A search ranks the listed apps, then either cuts off the best few or
 * filters them, and turns one page of the result into list items. The sorting is exported because
 * course selection ranks its own matches with it.
 */
import type { OnlineAppQuery } from '../../src/features/courses/records.ts'
import { listOf, number, onOff, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { isOnSale } from '../mall/goods.ts'
import { listItemOf } from '../mall/views.ts'
import { moderate } from '../publishing/writing.ts'
import { type App, isOfSubject, listedApps } from './apps.ts'
import { kinds, subjects } from './classes.ts'
import { gradeOf } from './grades.ts'
import { appListItem, goodsOf } from './views.ts'

const RECOMMENDED = 6

/**
 * The client sends an `id` back as the sort key. The `rank` functions stay on this side, as the
 * answer picks out just id and name.
 */
const SORT_WAYS = [
  { id: 'final_star', name: '评分', rank: gradeOf },
  { id: 'hot_score', name: '讨论度', rank: (app: App) => app.hot_score },
  { id: 'download_score', name: '下载量', rank: (app: App) => app.download_score },
]

/** The highest first. Without a known sort way the apps stay in their order. */
export function sortedBy(sortId: string, list: App[]) {
  const rank = SORT_WAYS.find(({ id }) => id === sortId)?.rank ?? (() => 0)
  // Sorting works in place, and callers hand in the shared `listedApps`, so a copy is sorted
  // instead.
  return [...list].sort((one, other) => rank(other) - rank(one))
}

/**
 * An empty id leaves its criterion out. Ages need to overlap, not to enclose: an app for 6 to 9
 * fits a query of [8, 12], since 6 <= 12 and 9 >= 8.
 */
function fits(app: App, query: Omit<OnlineAppQuery, 'search_type'>) {
  const { subject_tag, subject_sec_tag, class_first_tag, class_sec_tag, keyword } = query
  const [lower = 0, upper = Infinity] = query.age_range
  // Title, tags and subject names form one text, so the keyword can match a part of any of them.
  // The match is case-sensitive.
  const words = [app.title, ...app.tags, ...app.subjects.map(({ name }) => name)].join(' ')
  return (
    isOfSubject(app, subject_tag) &&
    (!subject_sec_tag || app.subjects.some(({ secondId }) => secondId === subject_sec_tag)) &&
    (!class_first_tag || app.kind.id === class_first_tag) &&
    (!class_sec_tag || app.kind.secondId === class_sec_tag) &&
    app.ages[0] <= upper &&
    app.ages[1] >= lower &&
    words.includes(keyword.trim())
  )
}

on('getSubjectClassList', {}, () => ({
  subject_list: subjects,
  class_list: kinds,
  score_way: SORT_WAYS.map(({ id, name }) => ({ id, name })),
  age: [0, 0],
}))

const takes = {
  anchor: text,
  subject_tag: text,
  subject_sec_tag: text,
  class_first_tag: text,
  class_sec_tag: text,
  sort: text,
  keyword: text,
  age_range: listOf(number),
  is_first: onOff,
}

on('queryOnlieApp', { takes }, ({ data, user }) => {
  moderate(data.keyword)
  // The recommended apps go by grade alone; the other criteria of the query are ignored then.
  const found = data.is_first
    ? sortedBy('final_star', listedApps).slice(0, RECOMMENDED)
    : sortedBy(data.sort, listedApps).filter((app) => fits(app, data))
  const { entries, anchor } = pageOf(found, data.anchor)
  // Goods accompany a keyword search only, and come from the apps on this page, not from the whole
  // result.
  const goods = data.keyword ? entries.flatMap(goodsOf).filter(isOnSale) : []
  return { list: entries.map(appListItem), anchor, item_list: goods.map((entry) => listItemOf(entry, user)) }
})
