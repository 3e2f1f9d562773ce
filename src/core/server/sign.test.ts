/*
 * Pins down the text that a command's data turns into and the digest made of it. The table runs
 * serialise alone with one set of marks, while the last two tests run sign whole, against fixed
 * digests and against md5 of a text written by hand.
 */
import { expect, it } from 'vitest'
import { md5 } from '@/kit/io/md5'
import { serialise, sign } from './sign'

const marks = { itemSeparator: '&', joiner: '=', arraySeparator: ',', tokenLabel: 'token=' }

it.each([
  ['sorts the keys', { b: 2, a: 'x' }, 'a=x&b=2'],
  ['sorts upper case first, and a shorter key before a longer one', { ab: 1, a: 1, B: 1 }, 'B=1&a=1&ab=1'],
  ['leaves out the key of an object', { n: { b: 1, a: 2 }, m: 0 }, 'm=0&a=2&b=1'],
  ['keeps the place of an empty object', { a: 1, n: {}, z: 2 }, 'a=1&&z=2'],
  ['joins arrays', { list: [1, 2, 3], none: [] }, 'list=1,2,3&none='],
  [
    'tells nothing about objects in arrays',
    { orders: [{ id: 1 }, { id: 2 }] },
    'orders=[object Object],[object Object]',
  ],
  ['writes null in an array as nothing', { list: [null, [1, 2], ''] }, 'list=,1,2,'],
  ['writes flags, fractions and empty texts', { a: false, b: 1.5, c: 1e21, d: '' }, 'a=false&b=1.5&c=1e+21&d='],
  ['drops what JSON drops', { a: 1, b: undefined }, 'a=1'],
])('%s', (_, data, text) => {
  expect(serialise(data, marks)).toBe(text)
})

// In the second input the null sits one level down, where the same check meets it because
// serialise calls itself for the inner object.
it.each([{ a: null }, { n: { a: null } }])('refuses %j', (data) => {
  expect(() => serialise(data, marks)).toThrow('null')
})

it('signs the data with the token', () => {
  // Empty data still gets the separator before the label, so the digested text is '&token=empty'.
  expect(sign({}, 'empty', marks)).toBe('29B88928E6209FCA27D07967A0278277')
  expect(sign({ name: '小明' }, 'u1-2', marks)).toBe('CB06B0AB60191E59762C74F2E4C56A32')
})

it('writes the marks that it is given', () => {
  const others = { itemSeparator: '|', joiner: ':', arraySeparator: ';', tokenLabel: 'proof:' }
  // The key list sorts before n, and n adds only its inner item, a:1.
  expect(sign({ n: { a: 1 }, list: [2, 3] }, 't', others)).toBe(md5('list:2;3|a:1|proof:t').toUpperCase())
})
