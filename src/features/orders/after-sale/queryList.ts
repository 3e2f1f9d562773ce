import { stringToJsonObject } from '@/core/base/jsonParser'
import { listOf, textOrNumber } from '@/kit/check'

/** The ids that a query holds as a JSON text. Anything else counts as none. */
export function idsInQuery(json?: string): string[] {
  const ids = json && stringToJsonObject(json)
  return listOf(textOrNumber)(ids) ? ids.map(String) : []
}
