import { error } from './logger'

/** The parsed value, or null when the text is no JSON. */
export function stringToJsonObject<T = unknown>(text: string): T | null {
  try {
    return JSON.parse(text) as T
  } catch (failure) {
    error(String(failure))
    return null
  }
}
