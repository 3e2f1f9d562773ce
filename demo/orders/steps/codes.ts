/*
 * Gives the virtual lines of an order their codes. Sending marks each such line, which is what
 * ends the waiting.
 */
import { createHash } from 'node:crypto'
import { eProductType } from '../../../src/features/mall/enums.ts'
import type { NewOrder } from '../records.ts'

const linesWithCode = ({ items }: NewOrder) =>
  items.filter(({ type }) => type === eProductType.SubstantiveAndVirtual || type === eProductType.Virtual)

export const waitsForCodes = (order: NewOrder) =>
  linesWithCode(order).some(({ special }) => !special.virual_item_status)

/**
 * The hash makes the code repeatable: the same buyer, time and goods give the same one. Digits
 * that begin with 3F09AC71D2 become VM3F-09AC-71D2.
 */
function codeFrom(source: string) {
  const digits = createHash('sha256').update(source).digest('hex').toUpperCase()
  return `VM${digits.slice(0, 2)}-${digits.slice(2, 6)}-${digits.slice(6, 10)}`
}

export function sendCodes(order: NewOrder) {
  const lines = linesWithCode(order)
  for (const { special } of lines) special.virual_item_status = 1
  order.cd_keys = lines.map(({ item_id }) => ({
    id: item_id,
    cd_key: codeFrom(`${order.uid} ${order.create_time} ${item_id}`),
  }))
}
