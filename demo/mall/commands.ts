/*
 * Answers the details of the goods asked for, in the catalogue's order, leaving out unknown ids.
 */
import { listOf, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { goods } from './goods.ts'

on('getShopItemDetailList', { takes: { list: listOf(text) } }, ({ data }) => ({
  list: goods
    .filter(({ id }) => data.list.includes(id))
    .map((entry) => ({ ...entry, store_list: entry.store.store_list })),
}))
