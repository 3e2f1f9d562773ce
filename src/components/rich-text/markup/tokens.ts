/*
 * Splits markup into a stream of texts, start tags and end tags for a tree to be built from. One
 * position moves through the string, and each pattern is sticky, so it matches right there or not
 * at all. At each step a tag is tried first, then a comment, then plain text.
 */
import { decodeEntities } from './entities'

export interface StartTag {
  start: string
  attributes: [name: string, value: string][]
  /** Written as "<br/>" */
  isClosed?: boolean
}

export type Token = { text: string } | StartTag | { end: string }

/**
 * The name must be followed by a blank, a slash, ">" or the end; thus "x<y，" stays text.
 */
const TAG = /<(\/?)([a-z][\w:-]*)(?![^\s/>])/iy
/**
 * A quote that is never closed falls through to the bare form, which stops at a blank or ">".
 */
const ATTRIBUTE = /[\s/]*([^\s/>=]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]*)))?/y
const END_OF_TAG = /\s*(\/?)[^>]*>?/y
const COMMENT = /<!--.*?(?:-->|$)|<[!?/][^>]*>?/sy
/**
 * The first character may be a "<" that no other pattern took, so the position moves on in any
 * case and the loop ends.
 */
const TEXT = /.[^<]*/sy

/** Elements that hold nothing to read */
const SKIPPED = new Set(['script', 'style', 'iframe', 'object', 'svg', 'template', 'textarea', 'select', 'title'])

/** Cuts markup into texts and tags, in one pass however broken it is. */
export function* tokensOf(source: string): Generator<Token> {
  // Texts that had all their blanks turned into "&nbsp;" have them inside tags too.
  const markup = source.replace(/<[^<>]*>/g, (tag) => tag.replaceAll('&nbsp;', ' '))
  let position = 0
  let text = ''

  function take(pattern: RegExp): string[] | null {
    // The patterns are shared by all runs and keep their own lastIndex, so it is set before each
    // use.
    pattern.lastIndex = position
    const found = pattern.exec(markup)
    if (found) position = pattern.lastIndex
    return found
  }

  function takeTag(): Token | null {
    const [, slash, name = ''] = take(TAG) ?? []
    if (!name) return null
    const tag = name.toLowerCase()
    const attributes: StartTag['attributes'] = []
    for (let found = take(ATTRIBUTE); found; found = take(ATTRIBUTE)) {
      const [, attribute = '', quoted, quotedOnce, bare = ''] = found
      attributes.push([attribute.toLowerCase(), decodeEntities(quoted ?? quotedOnce ?? bare)])
    }
    const isClosed = !!take(END_OF_TAG)?.[1]
    // A "</br>" counts as a line break, not as an end.
    return slash && tag !== 'br' ? { end: tag } : { start: tag, attributes, isClosed }
  }

  while (position < markup.length) {
    const tag = takeTag()
    if (!tag) {
      if (!take(COMMENT)) text += take(TEXT)?.[0]
    } else if ('start' in tag && SKIPPED.has(tag.start)) {
      // Passes over the content unread, up to the end tag or, without one, to the end of the
      // markup.
      if (!tag.isClosed) take(new RegExp(`.*?(?:</${tag.start}[^>]*>?|$)`, 'isy'))
    } else {
      // Text is held back until a tag is yielded, so pieces on both sides of a comment or a
      // skipped element become one text.
      if (text) yield { text: decodeEntities(text) }
      text = ''
      yield tag
    }
  }
  if (text) yield { text: decodeEntities(text) }
}
