export const isMobileNumber = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** Letters and digits only; the length is a matter of the parameter table. */
export const fn_check_password = (password: string) => /^[A-Za-z0-9]+$/.test(password)

export function packDataToUrlArg(value: unknown): string {
  if (value === null || value === undefined || typeof value === 'function') return ''
  return encodeURIComponent(typeof value === 'object' ? JSON.stringify(value) : String(value))
}

/** The value behind a text of packDataToUrlArg, or null. */
export function parseDataFromUrlArg<Value>(text: unknown): Value | null {
  if (typeof text !== 'string' || !text) return null
  try {
    return JSON.parse(decodeURIComponent(text))
  } catch {
    return null
  }
}

/** The text, or its first `length` characters and "…". */
export function shorten(text: string, length: number) {
  const characters = [...text]
  return characters.length > length ? `${characters.slice(0, length).join('')}…` : text
}

/** A name in pieces, of which those at the odd places are the searched text. */
export const splitName = (name: string, searched: string) =>
  searched ? name.split(searched).flatMap((rest, index) => (index ? [searched, rest] : [rest])) : [name]
