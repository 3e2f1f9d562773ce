import { type Link, linkTo } from '@/kit/pages'
import { courseKind, type FamLessonItem, itemType } from '../records'
import { HEIGHT_PAGE, inAddress, LESSON_PAGE } from '../routes'
import type { GrowthPrompts } from './commands'
import type { TopicQuery } from './topicQuery'

/** An item of a lesson file as the head of a topic page shows it */
export interface Cell {
  title: string
  icon: 'growth' | 'lesson' | 'topic' | 'subject'
  address: Link
  showRedDot?: boolean
  /** Its place isn't known yet. */
  isAwaited?: boolean
}

export const NO_SCORE = -1

const NOTES_TITLE = '注意事项'
const GROWTH_TYPES: number[] = [itemType.calculator, itemType.height, itemType.weight]

const itemQuery = ({ title, type, index }: FamLessonItem, { link, id, name, cate }: TopicQuery) => ({
  title: inAddress(title),
  type,
  index,
  link: encodeURIComponent(link),
  id,
  nav_title: inAddress(name),
  cate: inAddress(cate),
})

const isDue = ({ type }: FamLessonItem, prompts?: GrowthPrompts) =>
  (type === itemType.height && prompts?.prompt_hight === 1) ||
  (type === itemType.weight && prompts?.prompt_weight === 1)

/** The growth tools of a topic course, and under them its texts. All open on the height page. */
export function topicCells(items: FamLessonItem[], query: TopicQuery, prompts?: GrowthPrompts): Cell[][] {
  const cellOf = (item: FamLessonItem, icon: Cell['icon']): Cell => ({
    title: item.title,
    icon,
    address: linkTo(HEIGHT_PAGE, { isHeight: query.isHeight, ...itemQuery(item, query) }),
    showRedDot: isDue(item, prompts),
  })
  return [
    items.filter(({ type }) => GROWTH_TYPES.includes(type)).map((item) => cellOf(item, 'growth')),
    items.filter(({ type }) => type === itemType.lesson).map((item) => cellOf(item, 'lesson')),
  ]
}

/** A course's notes have a cell of their own besides that of a classroom or a test. */
function iconsOf({ type, title }: FamLessonItem): Cell['icon'][] {
  const isNotes = title === NOTES_TITLE
  if (type === itemType.classroom || type === itemType.test) return isNotes ? ['topic', 'subject'] : ['topic']
  if (isNotes) return ['subject']
  return type === itemType.lesson || type === itemType.score ? ['lesson'] : []
}

/**
 * The items of a lesson course, which open in the reader. The user's score stands second if she has one, so until that is
 * known only the first item has its place.
 */
export function interactiveCells(items: FamLessonItem[], query: TopicQuery, grade?: number): Cell[] {
  const shown = items.filter(({ type }) => type !== itemType.verdicts && type !== itemType.introduction)
  const score = { id: shown.length, title: '分数', type: itemType.score, index: 1, content_list: grade }
  return shown.toSpliced(1, 0, ...(grade === undefined || grade === NO_SCORE ? [] : [score])).flatMap((item, index) => {
    const address = linkTo(LESSON_PAGE, {
      ...itemQuery(item, query),
      ...(query.kind === courseKind.study && { index, taskId: item.id, from: query.from }),
    })
    return iconsOf(item).map((icon) => ({
      title: item.title,
      icon,
      address,
      isAwaited: grade === undefined && index > 0,
    }))
  })
}
