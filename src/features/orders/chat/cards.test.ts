/*
 * Loads a goods card from a faked server on a faked iPhone, once for goods whose price is hidden
 * there and once for goods whose price shows.
 */
import { expect, test, vi } from 'vitest'
import { eDeviceSystemType } from '@/core/phone/enums'
import * as nativeBridge from '@/core/phone/nativeBridge'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { createCards } from './cards'
import { eMessageKind } from './records'

test.each([
  ['a course', 1, undefined],
  ['a book', 0, 9800],
])('on an iPhone the card of %s has the price that its page shows', async (_, type, price) => {
  vi.spyOn(nativeBridge, 'getCurDeviceSystemType').mockReturnValue(eDeviceSystemType.IOS)
  actAs()
  fakeServer({ shopItemDetail: { type, title: '会员', ppt: [], price: 9800 } })
  const cards = createCards()
  const card = { kind: eMessageKind.goods, id: '2005' }
  await cards.load(card)
  // `toEqual` treats an undefined `price` like an absent one. The empty `ppt` gives the empty
  // `pic`.
  expect(cards.contentOf(card)).toEqual({ pic: '', title: '会员', price })
})
