import { listOf, optional, record, shaped, text } from '@/kit/check'
import { readStorage, removeStorage } from '@/kit/io/storage'
import type { BuyItemsRequest } from './records'

/** What the web edition keeps while the buyer is away at WeChat, which sends `state` back beside its code. */
interface WebPayment {
  state: string
  /** Missing where the order exists already */
  request?: BuyItemsRequest
}

declare module '@/kit/io/storage' {
  interface StoredValues {
    wxH5PayInfo: WebPayment
  }
}

/** The server checks the rest. */
export const isRequest = (value: unknown): value is BuyItemsRequest =>
  shaped({ order_list: listOf(shaped({ items: listOf(record) })) })(value)

/**
 * The payment that a returning address belongs to, once. Anybody can write a link with a code, but only this browser
 * knows the state.
 */
export function takeWebPayment({ code, state }: Partial<Record<string, string>>): WebPayment | undefined {
  const kept = readStorage('wxH5PayInfo', shaped({ state: text, request: optional(isRequest) }))
  if (!code || !state || kept?.state !== state) return
  removeStorage('wxH5PayInfo')
  return kept
}
