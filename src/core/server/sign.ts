// A relative path: the demo back end signs with this file too, and doesn't know the alias.
import { md5 } from '../../kit/io/md5.ts'

/** What stands between the parts of the signed text. The build sets it, and the server must use the same. */
export interface SignMarks {
  itemSeparator: string
  joiner: string
  arraySeparator: string
  tokenLabel: string
}

/** The data of a command as the text that gets signed. A nested object counts without its key. */
export function serialise(data: object, marks: SignMarks): string {
  return Object.keys(data)
    .sort()
    .map((key) => [key, data[key as keyof typeof data]] as const)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => serialiseItem(key, value, marks))
    .join(marks.itemSeparator)
}

function serialiseItem(key: string, value: unknown, marks: SignMarks): string {
  if (value === null) throw new TypeError(`A command can't carry null: ${key}`)
  if (Array.isArray(value)) return key + marks.joiner + value.join(marks.arraySeparator)
  return typeof value === 'object' ? serialise(value, marks) : key + marks.joiner + value
}

export function sign(data: object, token: string, marks: SignMarks): string {
  return md5(serialise(data, marks) + marks.itemSeparator + marks.tokenLabel + token).toUpperCase()
}
