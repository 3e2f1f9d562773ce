/*
 * Runs the picking over an order that is kept in the temporary config. The supplier's lines are
 * read from there as what the buyer holds, and after the settle the merged lines are written back
 * before the page returns.
 */
import { computed } from 'vue'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import type { SettlementLine } from '@/features/mall'
import { back } from '@/kit/pages'
import { mergePicks } from './settle'
import { postageTip, totalTip } from './tips'
import { usePicks } from './usePicks'

/** Fills up one supplier's part of the order that is being confirmed, and returns to it. */
export function useOrderAddOns(supplierId: string) {
  const orderLines = () => getTemporaryConfig('orderToFillUp') ?? []
  const isOfSupplier = (line: SettlementLine) => String(line.supplier_id) === supplierId
  const held = computed(() => orderLines().filter(isOfSupplier))

  const picking = usePicks({
    supplierId,
    held,
    onSettled(picks) {
      // The commit replaces the whole list, so the lines of other suppliers must be added again.
      // They end up behind the merged ones.
      const others = orderLines().filter((line) => !isOfSupplier(line))
      commitTemporaryConfig('orderToFillUp', [...mergePicks(held.value, picks), ...others])
      return back()
    },
  })
  const { list, totals, rule } = picking

  return {
    picking,
    tips: computed(() => ({
      curPosterTip: postageTip(totals.value, rule.value),
      curSelectedCountTip: list.items.length ? totalTip(totals.value, rule.value) : '',
    })),
  }
}
