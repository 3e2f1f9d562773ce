/*
 * Covers a measurement's way from typing to the server: filtering the text, placing the record in
 * the list, and loading and saving a child's records. Lists run from the newest to the oldest
 * throughout.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import {
  dateOf,
  dayOf,
  filterMeasure,
  hasOtherNewest,
  isBeforeBirth,
  loadGrowth,
  saveRecords,
  withRecord,
} from './measurements'

const newer = { date: 200, value: 120 }
const older = { date: 100, value: '110' }
const records = [newer, older]

// Text with too many decimals loses just its last character, so 170.555 keeps two of them. A
// trailing point stays, as more digits may follow.
test.each([
  ['170.55', '170.5'],
  ['170.555', '170.55'],
  ['170.', '170.'],
  ['17a', '17'],
  ['300', ''],
  ['0', ''],
])('typing %s leaves "%s"', (typed, kept) => {
  expect(filterMeasure(typed)).toBe(kept)
})

// The value 1 marks the new or edited record. A new record on a taken day replaces the old one,
// but moving an edited record onto another's day leaves that one in place and newest.
test.each([
  ['a new day', 150, undefined, [120, 1, '110'], false],
  ['a day that has a record', 200, undefined, [1, '110'], true],
  ['a later day', 300, older, [1, 120], true],
  ["another record's day", 200, older, [120, 1], false],
])('a record on %s', (_, date, edited, values, isNewestOther) => {
  const changed = withRecord(records, { date, value: 1 }, edited)
  expect(changed.map(({ value }) => value)).toEqual(values)
  expect(hasOtherNewest(records, changed)).toBe(isNewestOther)
})

test('a stored day is read back as the same day west of Greenwich', () => {
  // 00:00 UTC on 1 March is still 29 February here, so reading the day in local time would fail.
  vi.stubEnv('TZ', 'America/Los_Angeles')
  onTestFinished(() => void vi.unstubAllEnvs())
  expect(dayOf({ date: dateOf([2024, 3, 1]), value: 1 })).toEqual([2024, 3, 1])
})

test('the day before the birthday is still accepted', () => {
  const birthday = dateOf([2020, 5, 20])
  expect([19, 18].map((date) => isBeforeBirth([2020, 5, date], birthday))).toEqual([false, true])
})

// The server's list rises by date and has to be turned round. The ids 7 and '7' belong to the same
// child, whose file overrides the birthday 1 with 2.
test("records come newest first, with the birthday of the child's file", async () => {
  fakeServer({
    childWeightList: {
      child_list: [
        {
          id: 7,
          birthday: 1,
          weight: [
            { date: 5, weight: 9 },
            { date: 6, weight: 10 },
          ],
        },
      ],
    },
    toolsBadyList: { children: [{ id: '7', birthday: 2 }] },
  })
  expect((await loadGrowth('weight'))?.children).toMatchObject([
    { birthday: 2, records: [{ value: 10 }, { value: 9 }] },
  ])
})

// A sent list shorter than the held one is a deletion and gets that text when refused; one of
// equal length counts as a save.
test.each([
  [{}, [older], [older], ''],
  [refusal(1), [older], records, '删除失败，请重试'],
  [refusal(1), [older, older], records, '保存失败，请重试'],
])('a child takes a list only when the server has: %j', async (setChildWeight, sent, held, said) => {
  actAs()
  const server = fakeServer({ setChildWeight })
  const child = { id: 7, sex: 1, birthday: 0, avatar: '', name: '', records }
  await saveRecords('weight', child, sent)
  // The value travels under the name of its kind, still as the text that was typed.
  expect(server.sent('setChildWeight')[0]?.weight[0]).toEqual({ date: 100, weight: '110' })
  expect([child.records, toastText()]).toEqual([held, said])
})
