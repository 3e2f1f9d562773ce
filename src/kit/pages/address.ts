/** Values exactly as the opener wrote them. */
export type Query = Record<string, string>

/** What an opener may give as a query. Values arrive as text, and undefined ones not at all. */
export type QueryValues = Record<string, string | number | boolean | undefined>

export const toQuery = (values: QueryValues): Query =>
  Object.fromEntries(
    Object.entries(values).flatMap(([key, value]) => (value === undefined ? [] : [[key, String(value)]])),
  )

export interface Address {
  /** Without a leading "/" */
  route: string
  options: Query
}

/** Reads an address as it stands; one without a leading "/" is looked up from the folder of the page `from`. */
export function parseAddress(url: string, from = ''): Address {
  const [path, query] = splitOnce(url, '?')
  const options = query.split('&').filter(Boolean)
  return { route: resolve(path, from), options: Object.fromEntries(options.map((option) => splitOnce(option, '='))) }
}

/** Reads an address that a browser holds, where every value is percent-encoded once. */
export function decodeAddress(url: string): Address {
  const { route, options } = parseAddress(url)
  return { route: decode(route), options: mapOptions(options, decode) }
}

export function encodeAddress({ route, options }: Address): string {
  return writeAddress({ route, options: mapOptions(options, encodeURIComponent) })
}

/** The address that parseAddress reads. */
export function writeAddress({ route, options }: Address): string {
  const query = writeQuery(options)
  return query ? `/${route}?${query}` : `/${route}`
}

export function writeQuery(options: object): string {
  return Object.entries(options)
    .map(([key, value]) => `${key}=${value}`)
    .join('&')
}

function splitOnce(text: string, mark: string): [string, string] {
  const at = text.indexOf(mark)
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)]
}

function resolve(path: string, from: string) {
  const folders = path.startsWith('/') ? [] : from.split('/').slice(0, -1)
  for (const part of path.split('/')) {
    if (part === '..') folders.pop()
    else if (part && part !== '.') folders.push(part)
  }
  return folders.join('/')
}

function mapOptions(options: Query, change: (text: string) => string): Query {
  return Object.fromEntries(Object.entries(options).map(([key, value]) => [change(key), change(value)]))
}

/** A text that was written by hand, with a lone "%", stays as it is. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
