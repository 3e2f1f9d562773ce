import { expect, test } from 'vitest'
import type { EditorContentItem } from '../drafts/contentBlocks'
import { lengthOf, toDocument, toItems } from './document'

const text = (data: string): EditorContentItem => ({ type: 'text', data })
const picture: EditorContentItem = { type: 'image', data: 'https://cdn/a.png', remoteUrl: 'a.png' }
const vote: EditorContentItem = { type: 'vote', voteId: '8', voteCover: 'https://cdn/vote.png?8' }

// The kept items differ from the given ones where a line had to be added beside media. In the last
// row one character and four breaks between five nodes make 5.
test.each<[string, EditorContentItem[], EditorContentItem[], number]>([
  ['nothing', [], [text('')], 0],
  ['blank lines', [text('一\n\n二\n')], [text('一\n\n二\n')], 5],
  ['two texts in a row, a line break between them', [text('一'), text('二')], [text('一\n二')], 3],
  ['media, text around each', [picture, vote, text('后')], [text(''), picture, text(''), vote, text('后')], 5],
])('keeps %s', (_, items, kept, length) => {
  const document = toDocument(items)
  expect(toItems(document)).toEqual(kept)
  expect(lengthOf(document)).toBe(length)
})
