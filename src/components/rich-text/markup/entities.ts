/**
 * Decodes character references in one pass, so what a reference yields isn't read again:
 * "&amp;lt;" gives "&lt;". The pattern ignores case but the lookup in this map doesn't, so "&AMP;"
 * stays as written.
 */
const NAMED = new Map([
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', '\u00a0'],
  ['ensp', '\u2002'],
  ['emsp', '\u2003'],
  ['ldquo', '“'],
  ['rdquo', '”'],
  ['lsquo', '‘'],
  ['rsquo', '’'],
  ['mdash', '—'],
  ['ndash', '–'],
  ['hellip', '…'],
  ['middot', '·'],
  ['bull', '•'],
  ['times', '×'],
  ['divide', '÷'],
  ['plusmn', '±'],
  ['deg', '°'],
  ['yen', '¥'],
  ['copy', '©'],
  ['reg', '®'],
  ['trade', '™'],
  ['larr', '←'],
  ['rarr', '→'],
])

/** The text that markup stands for. Names that it doesn't know stay as they are. */
export const decodeEntities = (markup: string) =>
  markup.replace(/&(?:#(\d+)|#x([\da-f]+)|([a-z]+));/gi, (reference, decimal, hexadecimal, name) => {
    if (decimal) return character(Number.parseInt(decimal, 10))
    if (hexadecimal) return character(Number.parseInt(hexadecimal, 16))
    return NAMED.get(name) ?? reference
  })

/**
 * String.fromCodePoint throws a RangeError above 0x10ffff, so "&#99999999;" becomes the
 * replacement character instead.
 */
const character = (code: number) => (code <= 0x10ffff ? String.fromCodePoint(code) : '\ufffd')
