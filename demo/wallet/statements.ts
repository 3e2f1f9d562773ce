/*
 * Answers the two commands that page through a signed-in user's movements, one for balance and one
 * for gold. Both build the full statement of one kind, newest first, and let pageOf cut the page
 * after the given anchor. Only the balance command filters, and it does so before paging, so that
 * entries left out take no room on a page.
 */
import { eMovementType, UNFILTERED } from '../../src/features/wallet/movements/records.ts'
import { number, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { pastMovementsOf } from './pastMovements.ts'
import { type Movement, movementsOf } from './purse.ts'

const PAGE = { anchor: text, page_size: number }

/** The newest first */
function statementOf(uid: string, kind: Movement['kind']) {
  const recent = movementsOf(uid).filter((movement) => movement.kind === kind)
  // The reversal happens in place, but on the array that filter made, so the kept movements stay
  // oldest first.
  return [...recent.reverse(), ...pastMovementsOf(uid)[kind]].map(({ desc, ts, way, amount }) => {
    // The sign moves into the type: an amount of -500 becomes an expense of size 500.
    const type = amount > 0 ? eMovementType.income : eMovementType.expense
    return { desc, ts, way, type, size: Math.abs(amount) }
  })
}

const passes = (filter: number, value: number) => filter === UNFILTERED || filter === value

on('balanceRecordFilter', { auth: 1, takes: { ...PAGE, type: number, way: number } }, ({ data, user }) => {
  const all = statementOf(user.uid, 'balance').filter(
    ({ type, way }) => passes(data.type, type) && passes(data.way, way),
  )
  const { entries, anchor } = pageOf(all, data.anchor, data.page_size)
  return { list: entries.map(({ desc, ts, type, size }) => ({ desc, ts, type, money: size })), anchor }
})

on('myGoldRecord', { auth: 1, takes: PAGE }, ({ data, user }) => {
  const { entries, anchor } = pageOf(statementOf(user.uid, 'gold'), data.anchor, data.page_size)
  return { list: entries.map(({ desc, ts, type, size }) => ({ desc, ts, type, gold: size })), anchor }
})
