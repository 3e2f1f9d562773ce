// A relative path: the demo back end signs with this file too, and doesn't know the alias.
import { md5 } from '../../kit/io/md5.ts'

const ITEM_SEPARATOR = '&'
const JOINER = '='
const ARRAY_SEPARATOR = ','
const TOKEN_LABEL = 'token='

/** The data of a command as the text that gets signed. A nested object counts without its key. */
export function serialise(data: object): string {
  return Object.keys(data)
    .sort()
    .map((key) => [key, data[key as keyof typeof data]] as const)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => serialiseItem(key, value))
    .join(ITEM_SEPARATOR)
}

function serialiseItem(key: string, value: unknown): string {
  if (value === null) throw new TypeError(`A command can't carry null: ${key}`)
  if (Array.isArray(value)) return key + JOINER + value.join(ARRAY_SEPARATOR)
  return typeof value === 'object' ? serialise(value) : key + JOINER + value
}

export function sign(data: object, token: string): string {
  return md5(serialise(data) + ITEM_SEPARATOR + TOKEN_LABEL + token).toUpperCase()
}
