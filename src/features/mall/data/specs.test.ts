/*
 * Checks how SKU ids such as '1_2' are resolved against the two attributes of a goods, for the
 * picker's tree, the default choice and the names of chosen values.
 */
import { expect, it } from 'vitest'
import { testStore } from '@/testing/testGoods'
import { chosenSpecs, defaultSku, getModelListFormat } from './specs'

/**
 * Flattens each first-level value to its own id followed by the ids below it.
 */
const idsOf = (...filter: Parameters<typeof getModelListFormat>) =>
  getModelListFormat(...filter).map(({ id, list }) => [id, ...list.map((value) => value.id)])

it('offers only the values that lead to a sellable SKU', () => {
  expect(getModelListFormat(testStore({ '1_1': { supplier_id: '' }, '1_2': {}, '2_1': { supplier_id: '' } }))).toEqual([
    { name: '颜色', id: '1', text: '红', list: [{ name: '尺码', id: '1_2', text: 'XL' }] },
  ])
  // With one-part ids nothing hangs below a value, so '2' stays because its own id is a sellable
  // SKU.
  expect(idsOf(testStore({ 1: { supplier_id: '' }, 2: {} }))).toEqual([['2']])
})

it('narrows the offer to a supplier and to a postage rule', () => {
  const store = testStore({
    '1_1': { supplier_id: '12', together_type: 2 },
    '1_2': { supplier_id: '12', together_type: 0 },
    '2_1': { supplier_id: '9', together_type: 2 },
  })
  expect(idsOf(store, 12)).toEqual([['1', '1_1', '1_2']])
  // Postage type 0 is a real filter; only undefined leaves the type open.
  expect(idsOf(store, '12', 0)).toEqual([['1', '1_2']])
})

// A mark counts only among sellable SKUs. In the second case SKU 1 is marked but has no supplier,
// so the first sellable one, 2, is taken.
it.each([
  ['the last of those marked', { 1: {}, 2: { is_default: 1 }, 3: { is_default: 1 } }, '3'],
  ['no marked one without a supplier', { 1: { is_default: 1, supplier_id: '' }, 2: {}, 3: {} }, '2'],
  ['nothing when none is sellable', { 1: { supplier_id: '' } }, undefined],
] as const)('takes as the default SKU %s', (_, skus, storeId) => {
  expect(defaultSku(testStore(skus))?.store_id).toBe(storeId)
})

it('names the values of an SKU, less one that the goods has lost', () => {
  const store = testStore({ '1_2': {} })
  expect(chosenSpecs(store, '1_2').map(({ text }) => text)).toEqual(['红', 'XL'])
  // No size has id 9, so that level is left out and the colour remains.
  expect(chosenSpecs(store, '1_9')).toEqual([{ name: '颜色', text: '红' }])
})
