import { sum } from '../../../src/core/format/numbers.ts'
import { booksBy } from '../../answers/diaries/books.ts'
import { threads } from '../../reading/threads.ts'
import { collectsOf, countOf, relations } from '../social.ts'

/** What a user's page counts besides the fans. Anonymous works stay out, since their likes would give the author away. */
export function pageFigures(uid: string) {
  const works = threads().filter(({ by, deleted, more }) => by === uid && !deleted && !more?.anonymity)
  const books = booksBy(uid).map(({ id }) => ({ id, likes: 0 }))
  const ids = [...works, ...books].map(({ id }) => id)
  return {
    likes_num: sum(works.map(({ likes }) => likes)) + sum(ids.map((id) => countOf('likes', id))),
    collected_num: collectsOf(...works, ...books),
    focus_num: relations(uid).follows.size,
  }
}
