import { decode, linkTo, type Query } from '@/kit/pages'
import { courseKind } from '../records'
import { INTERACTIVE_PAGE, inAddress, kindInQuery, TOPIC_PAGE } from '../routes'
import type { FeedSubject } from './commands'

/** The query of a topic page. Absent values are empty texts, and an absent number is 0. */
export function readTopicQuery(options: Query) {
  const read = (key: string) => decode(options[key] ?? '')
  const readNumber = (key: string) => Number(read(key)) || 0
  const from = options.ksfrom ?? read('from')
  return {
    from,
    /** Where its lesson files lie */
    kind: from === 'study_coach' ? courseKind.study : courseKind.family,
    /** Of the course */
    id: readNumber('id'),
    name: read('name') || read('nav_title'),
    link: read('link'),
    cate: read('cate'),
    /** 0 family education, 1 study coach */
    type: readNumber('type'),
    categoryId: readNumber('categoryId'),
    tagContent: readNumber('tag_content'),
    /** The course's place in its catalogue, and the size of that */
    index: read('index'),
    length: read('length'),
    isHeight: read('isHeight') !== 'false',
    hadRead: read('hadRead') === 'true',
  }
}

export type TopicQuery = ReturnType<typeof readTopicQuery>

export const feedSubjectOf = ({ id, categoryId }: TopicQuery): FeedSubject => ({
  type: categoryId === kindInQuery(courseKind.family).categoryId ? '1' : '2',
  subject: String(id).charAt(0),
  unit: String(id),
})

/** The address that opens the same page. It names `from` as `ksfrom`, since chat apps overwrite the former. */
export function getSharePath(query: TopicQuery, isInteractive: boolean) {
  const { categoryId, type, id, index, length, hadRead } = query
  return linkTo(isInteractive ? INTERACTIVE_PAGE : TOPIC_PAGE, {
    share: 1,
    name: inAddress(query.name),
    categoryId,
    tag_content: query.tagContent,
    type,
    id,
    index: inAddress(index),
    length: inAddress(length),
    link: inAddress(query.link),
    ...(isInteractive ? { ksfrom: inAddress(query.from) } : { isHeight: query.isHeight }),
    hadRead,
    cate: inAddress(query.cate),
  })
}
