/*
 * Finds the content that a growth page's query asks for, and builds the address under which such a
 * page is shared. The query's type decides between the calculator's introduction and a single
 * lesson; whatever can't be found becomes `MISSING`.
 */
import { MISSING } from '@/core/use/useRecord'
import {
  courseKind,
  getLinkText,
  HEIGHT_PAGE,
  inAddress,
  itemsOfType,
  itemType,
  type LessonQuery,
  paragraphsMarkup,
  placeOf,
  type useLessonFiles,
} from '@/features/lessons'
import { linkTo } from '@/kit/pages'
import type { GrowthKind } from './commands'

/** The two assessments, by the type of their item */
export const ASSESSMENTS: Partial<Record<number, GrowthKind>> = {
  [itemType.height]: 'height',
  [itemType.weight]: 'weight',
}

/** What the lesson file holds for the item of the query: a lesson, or the text over the calculator. */
export async function loadItem(query: LessonQuery, files: ReturnType<typeof useLessonFiles>) {
  // Without items both searches below come up empty, and the result is `MISSING`.
  const items = (await files.items(courseKind.family, query.link)) ?? []
  const calculators = itemsOfType(items, itemType.calculator)
  if (query.type === itemType.calculator && calculators.length) {
    return { introduction: paragraphsMarkup(calculators.flatMap(({ content_list }) => content_list)) }
  }
  // A calculator query whose file has no calculator ends here too.
  if (query.type !== itemType.lesson) return MISSING

  const lessons = itemsOfType(items, itemType.lesson)
  // The title goes first, so a link still finds its lesson after the order has changed; the place
  // is only the fallback.
  const asked = lessons.find(({ title }) => title === query.title) ?? lessons[placeOf(lessons, query)]
  const [lesson] = await getLinkText(asked ? [asked] : [], { files, query })
  return lesson ? { lesson } : MISSING
}

/**
 * The given title goes out as `title`, while the query's own becomes `name`. `isHeight` is true
 * for every type but the weight assessment.
 */
export const getSharePath = (query: LessonQuery, title: string) =>
  linkTo(HEIGHT_PAGE, {
    share: 1,
    name: inAddress(query.title),
    index: inAddress(query.index),
    length: inAddress(query.subLength),
    link: inAddress(query.link),
    title: inAddress(title),
    type: query.type,
    id: query.id,
    nav_title: inAddress(query.wholeTitle),
    cate: inAddress(query.cateName),
    isHeight: query.type !== itemType.weight,
  })
