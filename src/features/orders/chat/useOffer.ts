import { ref, watch } from 'vue'
import type { QueryOf } from '@/kit/pages'
import type { CardRef } from './cards'
import { eMessageKind } from './records'
import { rowsForBuyer } from './rows'
import type { ChatExchange } from './useChatExchange'

/** In place of a message's id: the buyer saw no message. */
export const AT_THE_TOP = ''

/**
 * The goods or order from which the buyer came, ready to be sent. It stands under the last message that she saw when
 * the chat opened; in an empty conversation it goes with the first message that she sends.
 */
export function useOffer(
  { goodsId, orderId }: QueryOf<'/mall-sub-pack/customer-service/customer-service'>,
  { conversation }: ChatExchange,
) {
  const id = orderId || goodsId
  const card: CardRef | undefined = id ? { kind: orderId ? eMessageKind.order : eMessageKind.goods, id } : undefined
  const standsUnder = ref<string>()

  watch(
    () => conversation.value,
    (now, before) => {
      if (!before) standsUnder.value = rowsForBuyer(now?.messages ?? []).at(-1)?.message.id ?? AT_THE_TOP
      else if (standsUnder.value === AT_THE_TOP) standsUnder.value = undefined
    },
  )

  return { card, standsUnder }
}
