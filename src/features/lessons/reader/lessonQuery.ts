import { linkTo, type Query } from '@/kit/pages'
import { decode } from '@/kit/pages/address'
import { courseKind, type FamLessonItem } from '../records'
import { inAddress, LESSON_PAGE } from '../routes'

/** What a chat app writes into `from` of a link that was shared through it. */
const CHAT_ORIGINS = ['timeline', 'singlemessage', 'groupmessage']

/** The query of a page that shows lessons. Absent values are empty texts, and an absent number is 0. */
export function readLessonQuery(options: Query) {
  const read = (key: string) => decode(options[key] ?? '')
  const from = !read('from') || CHAT_ORIGINS.includes(read('from')) ? read('fromType') : read('from')
  return {
    from,
    kind: from === 'study_coach' ? courseKind.study : courseKind.family,
    /** Of the course */
    id: Number(read('id')) || 0,
    link: read('link'),
    /** The course's name */
    wholeTitle: read('nav_title'),
    name: read('name') || read('nav_title'),
    cateName: read('cate'),
    tagContent: Number(read('tag_content')) || undefined,
    /** The course's place in its group, and the size of the group */
    subIndex: read('subindex'),
    subLength: read('length'),
    /** Of the item to show */
    type: Number(read('type')) || 0,
    title: read('title'),
    index: read('index'),
    taskId: read('taskId'),
    /** The course is read for the first time. */
    isFirst: read('isFirst') === 'true',
    showsIntroduction: 'isFirst' in options,
    /** The page was opened by a link inside another lesson; `unitId` may then name the course to return to. */
    isFromLesson: read('fromLink') === 'keyword',
    unitId: read('unitId'),
    openFromShare: 'share' in options,
  }
}

export type LessonQuery = ReturnType<typeof readLessonQuery>

/** The place of the item that the query names among those of its type; the first when it names none. */
export function placeOf(items: Pick<FamLessonItem, 'id'>[], { kind, index, taskId, isFromLesson }: LessonQuery) {
  const isStudy = kind === courseKind.study
  const byIndex = isStudy ? Number(index) : Number(index) - 1
  const place = isStudy && !isFromLesson ? items.findIndex(({ id }) => id === taskId) : byIndex
  return items[place] ? place : 0
}

/** The address that opens the reader on this item, which stands at `place` among those of its type. */
export function getSharePath(query: LessonQuery, item: Omit<FamLessonItem, 'content_list'>, place: number) {
  const isStudy = query.kind === courseKind.study
  return linkTo(LESSON_PAGE, {
    share: 1,
    index: isStudy ? place : place + 1,
    link: query.link,
    title: inAddress(item.title),
    type: item.type,
    id: query.id,
    taskId: isStudy ? item.id : '',
    nav_title: inAddress(query.wholeTitle),
    cate: inAddress(query.cateName),
    fromLink: query.isFromLesson ? 'keyword' : undefined,
    tag_content: query.tagContent,
    fromType: inAddress(query.from) || undefined,
  })
}
