/*
 * Turns the link descriptors of a lesson's text into anchors, or into plain text where no target
 * is found. An article link leads to a news page or to an answer, and a url link to a lesson in a
 * family or study course. For a lesson, the file and its course are looked up first, and the
 * address is built from what they hold. The results keep the order of the descriptors, because
 * placeholders refer to them by number.
 */
import { escapeMarkup } from '@/core/content/blocks/hyperlinks'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { MISSING } from '@/core/use/useRecord'
import { askClient } from '@/features/answers'
import { type Link, linkTo } from '@/kit/pages'
import { courseOfFiles } from '../courses'
import type { LessonFiles } from '../lessonFiles'
import { courseKind, itemsOfType, itemType, type LinkDescriptor } from '../records'
import { HEIGHT_FILE, HEIGHT_PAGE, inAddress, LESSON_PAGE } from '../routes'
import type { LessonQuery } from './lessonQuery'

/** The page on which the links stand */
export interface LinkContext {
  /**
   * Shared by all links of the page, so that a file named by several of them is read once.
   */
  files: LessonFiles
  query: Pick<LessonQuery, 'id' | 'cateName'>
}

/** The markup of each link, in the order of the placeholders. A link that leads nowhere is plain text. */
export function linksMarkup(descriptors: LinkDescriptor[], context: LinkContext): Promise<string[]> {
  // Descriptors of other types give no entry at all, so the links after them move up: with
  // article, video, article, the second article fills `{1}`.
  return Promise.all(
    descriptors.flatMap(({ type, par_list }) => {
      if (type === 'article') return [concatUrlArticle(par_list.map(String))]
      return type === 'url' ? [concatUrl(par_list.map(String), context)] : []
    }),
  )
}

/** As linksMarkup, but all plain text */
export const linkTexts = (descriptors: LinkDescriptor[]): string[] =>
  descriptors.flatMap(({ type, par_list }) => {
    // Has to drop the same types as `linksMarkup`, or the placeholders would get different texts
    // in the two variants.
    if (type !== 'article' && type !== 'url') return []
    return anchor(String(par_list[type === 'article' ? 0 : 1] ?? ''))
  })

/**
 * The result is inserted as markup, so the text is escaped even when there is no address.
 */
const anchor = (text: string, address?: Link) =>
  address ? `<a href="${escapeMarkup(address)}">${escapeMarkup(text)}</a>` : escapeMarkup(text)

async function concatUrlArticle([text = '', id = '']: string[]) {
  // An id that starts with "s" names an answer, any other a news item.
  if (!id.startsWith('s')) return anchor(text, linkTo('/pages/index/news/news', { id: inAddress(id) }))
  const answer = await askClient.viewAnswer(id, false)
  if (!answer || answer === MISSING) return anchor(text)
  // The page wants the question as well, which only the loaded answer tells.
  return anchor(
    text,
    linkTo('/community/faqs/answer-detail/answer-detail', { questionId: answer.ask_id, answerId: id }),
  )
}

async function concatUrl([kind, text = '', ...rest]: string[], context: LinkContext) {
  // The last two values are the file names and the title; an id of the course may stand before
  // them. From '1', '', '7', 'eat', '分工' come unit 7, file `eat` and title 分工.
  const [names = '', title = ''] = rest.slice(-2)
  const unitId = rest.length > 2 ? rest[0] : undefined
  const findLesson = Number(kind) === courseKind.study ? findStudyLesson : findFamilyLesson
  const target = await findLesson(names, title, context)
  if (!target) return anchor(text)

  const address = linkTo(names.includes(HEIGHT_FILE) ? HEIGHT_PAGE : LESSON_PAGE, {
    title: inAddress(title),
    from: target.from,
    unitId: unitId && inAddress(unitId),
    type: itemType.lesson,
    index: target.index ?? '',
    link: inAddress(target.link),
    id: target.id,
    nav_title: inAddress(target.course?.Name ?? ''),
    cate: inAddress(context.query.cateName),
    fromLink: 'keyword',
  })
  return anchor(text, address)
}

async function findFamilyLesson(link: string, title: string, { files }: LinkContext) {
  const [file, courses] = await Promise.all([files.file(courseKind.family, link), files.courses(courseKind.family)])
  if (!file) return
  const lesson = itemsOfType(file.content ?? [], itemType.lesson).find((one) => one.title === title)
  // This is the index written in the file, not a position in the list. Without a lesson of that
  // title the link still opens the course, with an empty index.
  return { from: '', link, id: file.id, index: lesson?.index, course: courseOfFiles(courses, link) }
}

/** A link may name one file of a study course. The lesson opens with all of them, and counts among them from 0. */
async function findStudyLesson(names: string, title: string, { files, query }: LinkContext) {
  const ofCoach = getTemporaryConfig('coachCourse')?.coachCourse.flatMap(({ sub }) => sub) ?? []
  // The table is loaded only when the coach's own courses do not have the file.
  const course = courseOfFiles(ofCoach, names) ?? courseOfFiles(await files.courses(courseKind.study), names)
  const link = course?.Link ?? names
  const items = await files.items(courseKind.study, link)
  if (!items) return
  // Counts lessons only, across all files of the course. If file `a` holds a test and a lesson,
  // the first lesson of file `b` has place 1.
  const place = itemsOfType(items, itemType.lesson).findIndex((one) => one.title === title)
  return { from: 'study_coach', link, id: course?.Id ?? query.id, index: place < 0 ? undefined : place, course }
}
