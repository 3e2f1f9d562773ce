import { tellRefusal } from '@/core/client/requests'
import { cartKey, type SettlementLine } from '@/features/mall'
import { toast } from '@/kit/overlays'
import { changeCart } from '../../changeCart'

// A pick has its cart key as `_id` for just as long as it is in the cart. So a settle that broke off, or that could not
// be undone, can be tried again and adds nothing twice.

const lineOf = ({ id, store_id }: SettlementLine) => ({ item_id: id, store_id })

/** All picks or none: after a refusal the others are taken out again. Without an answer it fails where it stands. */
export async function putIntoCart(picks: SettlementLine[]): Promise<boolean> {
  for (const pick of picks.filter(({ _id }) => !_id)) {
    const { change, retcode } = await changeCart(lineOf(pick), pick.count)
    if (!change) {
      await tellRefusal(retcode)
      await revertAdd(picks)
      return false
    }
    pick._id = cartKey(lineOf(pick))
  }
  return true
}

async function revertAdd(picks: SettlementLine[]) {
  for (const pick of picks.filter(({ _id }) => _id)) {
    const { change } = await changeCart(lineOf(pick), -pick.count)
    if (change) pick._id = ''
    else toast({ title: '商品有误，建议重新结算' })
  }
}

/** A pick raises the line with its cart key, or else goes to the end. */
export function mergePicks(lines: SettlementLine[], picks: SettlementLine[]): SettlementLine[] {
  const merged = lines.map((line) => ({ ...line }))
  for (const pick of picks) {
    const line = merged.find(({ _id }) => _id === pick._id)
    if (line) line.count += pick.count
    else merged.push({ ...pick })
  }
  return merged
}
