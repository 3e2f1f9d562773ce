/*
 * Covers which page an income opens by its kind, state and age, and where its description is cut,
 * with page navigation mocked.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { openedPages } from '@/testing/opened'
import { earningsRow, goToEarningsDetail } from './earnings'

vi.mock('@/kit/pages')

beforeEach(() => void vi.clearAllMocks())

const income = { type: 1, status: 2, ts: 0, money: 100, desc: '', order_id: 'o1', income_id: 'i1' }

it.each([
  [1, 2, 29, 'cash-detail?id=o1'],
  [1, 2, 31, 'small-change'],
  [2, 1, 31, 'bill?type=0&id=i1'],
  [2, 2, 31, 'small-change'],
  [4, 1, 1, 'small-change'],
])('an income of kind %i in state %i, %i days old, opens %s', (type, status, days, page) => {
  goToEarningsDetail({ ...income, type, status, ts: Date.now() / 1000 - days * 86_400 })
  expect(openedPages()).toEqual([expect.stringContaining(page)])
})

it('cuts a description behind 34 characters, its prefix counted', () => {
  // The prefix 新人任务- takes 5 characters: 29 more make exactly 34 and stay whole, while 30 make 35
  // and lose the last one to the dots.
  const descOf = (length: number) => earningsRow({ ...income, type: 3, desc: '字'.repeat(length) }).desc
  expect([descOf(29), descOf(30)]).toEqual([`新人任务-${'字'.repeat(29)}`, `新人任务-${'字'.repeat(29)}...`])
})
