import { liveBooks } from '../../answers/diaries/books.ts'
import { onMarked } from '../social.ts'
import { tellOfCollect, tellOfLike } from './causes.ts'
import { innermost, subjectOf } from './subjects.ts'

/** The boxes have no rows for liked questions and diary books, nor for collected questions, entries and feed articles. */
onMarked((kind, by, id) => {
  const subject = subjectOf(id)
  const author = subject && innermost(subject).by
  if (kind === 'likes') {
    if (author && !id.startsWith('q')) tellOfLike(author, { by, id })
    return
  }
  const owner = /^[ts]/.test(id) ? author : liveBooks().find((book) => book.id === id)?.by
  if (owner) tellOfCollect(owner, { by, id })
})
