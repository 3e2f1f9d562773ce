/*
 * Checks both halves of inlineStyle: common colours and sizes are rewritten, and declarations that
 * could load something are dropped.
 */
import { expect, it } from 'vitest'
import { inlineStyle } from './inlineStyle'

// "#3334" is a colour of four digits and "border-color" another property, so neither may be taken
// for dark text.
it.each([
  ['color: rgb(51, 51, 51); background-color:#FFF;', 'color:var(--ink); background:none;'],
  ['color:#666666;border-color:#333', 'color:var(--ink-2);border-color:#333'],
  ['color:#3334;background:#fff6dc', 'color:#3334;background:#fff6dc'],
  ['font-size: 14px;font-size:16px', 'font-size:max(14px,calc(28 * var(--rpx)));font-size:16px'],
])('%s', (written, drawn) => {
  expect(inlineStyle(written)).toBe(drawn)
})

it.each([
  'background:URL(//spy.example/a)',
  'list-style:-webkit-image-set("//spy.example/a" 1x)',
  'cursor:u\\72 l(//spy.example/a),auto',
  'background:ur/**/l(//spy.example/a)',
  '--picture:url(//spy.example/a)',
])('loads no address by %s', (declaration) => {
  // The declaration goes as a whole, while its neighbours stay.
  expect(inlineStyle(`color:red;${declaration};margin:0`)).toBe('color:red;margin:0')
})
