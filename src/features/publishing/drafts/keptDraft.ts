/*
 * Checks data that comes back after a reload before it is copied into a draft. Named fields get
 * checks of their own, others are compared by type with the draft, and one misfit rejects the
 * whole.
 */
import { type Check, listOf, optional, record, shaped, text, textOrNumber } from '@/kit/check'
import type { CEditor } from './draft'

const itemsByType = new Map<unknown, Check<unknown>>([
  ['text', shaped({ data: text })],
  ['image', shaped({ data: text, remoteUrl: optional(text) })],
  ['video', shaped({ videoId: text, cover: text, tempCover: text, remoteUrl: optional(text) })],
  ['vote', shaped({ voteId: text, voteCover: text, title: optional(text) })],
])

/**
 * An unknown type has no check and gives undefined, hence the comparison with true.
 */
const isItem = (value: unknown): value is object => record(value) && itemsByType.get(value.type)?.(value) === true

const place = shaped({ id: textOrNumber, name: text })

/** Whether what was kept over a reload can fill the draft: it has only the draft's fields, each with its type. */
export function fitsDraft(kept: unknown, draft: CEditor): kept is object {
  const blank = new Map(Object.entries(draft))
  // Covers fields where typeof says too little, as for lists and null, or where the draft's
  // current value may have another type. The nested drafts go through the same checks.
  const special = new Map<string, (value: unknown) => boolean>([
    ['type', (value) => value === draft.type],
    ['contents', listOf(isItem)],
    ['tag_content', Array.isArray],
    ['area', shaped({ province: place, city: place })],
    ['star', textOrNumber],
    ['floor', shaped({ commentId: text, contentHtml: text })],
    ['occasion', (value) => fitsDraft(value, draft)],
    ['waiting', (value) => fitsDraft(value, draft)],
  ])
  // A failed special check stays false; only a field without one falls through to typeof. A method
  // is no own field, so `publish: 1` compares "number" with "undefined" and fails.
  const fits = ([name, value]: [string, unknown]) =>
    special.get(name)?.(value) ?? typeof value === typeof blank.get(name)
  return record(kept) && Object.entries(kept).every(fits)
}
