/*
 * Takes the commission from the price, and for a distributor asks the server with the very request
 * that would be sent as the order.
 */
import { computed, ref, watch } from 'vue'
import { requestBody } from '@/core/client/requests'
import { useRecord } from '@/core/use/useRecord'
import { isDistributor } from '@/core/user/distributor'
import type { MultipleBuyRequest } from '../payment/records'
import type { OrderPrice } from '../pricing/orderPrice'

/** The commission of an order, in fen. For a distributor the server's figure replaces that of the SKUs. */
export function useEarning(price: () => OrderPrice | undefined, request: () => MultipleBuyRequest | undefined) {
  const earnsCommission = useRecord(isDistributor)
  const told = ref<number>()

  watch([price, () => earnsCommission.value], async (_now, _before, onCleanup) => {
    // Back to the price's own figure first, so a failed preview leaves no older sum standing.
    told.value = undefined
    const order = request()
    if (!earnsCommission.value || !order?.order_list.length) return
    // A slow reply for an earlier price must not replace a newer one.
    let isOutdated = false
    onCleanup(() => {
      isOutdated = true
    })
    const preview = await requestBody('cmdShopbuyItemEarning', order, { showError: false })
    if (!isOutdated) told.value = preview?.total_earning
  })

  return computed(() => told.value ?? price()?.earning ?? 0)
}
