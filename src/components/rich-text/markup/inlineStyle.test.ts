import { expect, it } from 'vitest'
import { inlineStyle } from './inlineStyle'

it.each([
  ['color: rgb(51, 51, 51); background-color:#FFF;', 'color:var(--ink); background:none;'],
  ['color:#666666;border-color:#333', 'color:var(--ink-2);border-color:#333'],
  ['color:#3334;background:#fff6dc', 'color:#3334;background:#fff6dc'],
  ['font-size: 14px;font-size:16px', 'font-size:max(14px,calc(28 * var(--rpx)));font-size:16px'],
])('%s', (written, drawn) => {
  expect(inlineStyle(written)).toBe(drawn)
})
