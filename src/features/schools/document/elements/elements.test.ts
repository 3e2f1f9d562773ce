/*
 * Checks which elements of a school's document are drawn, when a brief fits three lines, and that
 * a school without an id opens no page.
 */
import { expect, test, vi } from 'vitest'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import type { SchoolElement } from '../../records'
import { fitsThreeLines, getSchoolHouse, isDrawn } from './elements'

// With `spy` the modules keep their own code and only record the calls.
vi.mock('@/kit/overlays', { spy: true })
vi.mock('@/kit/pages', { spy: true })

// Type 5 is drawn for its content alone, whereas types 3 and 7 depend on a place: longitude before
// latitude, and a text.
test.each<[SchoolElement, boolean]>([
  [{ type: 5, content: { brief: '简介' } }, true],
  [{ type: 7, content: {} }, false],
  [{ type: 7, content: { center: [116.3, 39.9], content: '东门' } }, true],
  [{ type: 3, content: { center: [39.9, 116.3], content: '东门' } }, false],
  [{ type: 3, content: { center: [116.3], content: '东门' } }, false],
  [{ type: 3, content: { center: [116.3, 39.9] } }, false],
])('%j is drawn: %s', (element, drawn) => {
  expect(isDrawn(element)).toBe(drawn)
})

test('380 px hold a brief of 93 characters, and no more', () => {
  // 380 / 12 is rounded down to 31 characters a line, and three lines make 93.
  expect([93, 94].map((length) => fitsThreeLines('字'.repeat(length), 380))).toEqual([true, false])
})

test('a school without an id has no estates to open', () => {
  getSchoolHouse({})
  expect(toast).toHaveBeenCalledWith({ title: '该学校未找到' })
  expect(push).not.toHaveBeenCalled()
})
