/*
 * Checks the date texts and the ages of children against a faked clock. Every instant comes from
 * local date parts through one helper, and the code under test formats in local time too, so the
 * expectations don't depend on the machine's time zone. Real timers return after each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import {
  dayTimestampToFormatString,
  getAge,
  getAgeBirthday,
  showArticleTime,
  showArticleTimeServe,
  showOrderTime,
  timestampToFormatString,
} from './time'

/**
 * Takes months from 1 to 12 and gives Unix seconds, the unit the formatters expect.
 */
const at = (...time: [year: number, month: number, day: number, hour?: number, minute?: number, second?: number]) => {
  const [year, month, day, hour = 0, minute = 0, second = 0] = time
  return new Date(year, month - 1, day, hour, minute, second).getTime() / 1000
}

const setNow = (...time: Parameters<typeof at>) => vi.setSystemTime(at(...time) * 1000)

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

test('dates have two digits for every part but the year', () => {
  const instant = at(2021, 3, 5, 9, 7, 1)
  expect(timestampToFormatString(instant)).toBe('2021-03-05 09:07:01')
  expect(showOrderTime(instant)).toBe('2021-03-05 09:07')
  expect(dayTimestampToFormatString(instant, '.')).toBe('2021.03.05')
  expect(showOrderTime(0)).toBe('')
})

describe('at noon on 10 March 2021', () => {
  const now = at(2021, 3, 10, 12)
  beforeEach(() => {
    setNow(2021, 3, 10, 12)
  })

  // 9 March 13:00 is only 23 hours ago but on another day, so it gets the full date. 10 February
  // shares the day number 10, and only its age keeps it from showing as today.
  test.each([
    [0, ''],
    [now + 500, '刚刚'],
    [now - 59, '刚刚'],
    [now - 60, '1分钟前'],
    [now - 3599, '59分钟前'],
    [at(2021, 3, 10, 8, 5), '今天 08:05'],
    [at(2021, 3, 9, 13), '2021-03-09 13:00'],
    [at(2021, 2, 10, 12), '2021-02-10 12:00'],
  ])('an article of %d shows "%s"', (instant, text) => {
    expect(showArticleTime(instant)).toBe(text)
  })

  test.each([
    [0, ''],
    [now + 10, ''],
    [now, ''],
    [now - 59, '59秒前'],
    [now - 60, '1分钟前'],
    [now - 3600, '1小时前'],
    [now - 86400, '1天前'],
    [at(2021, 1, 2), '1月2日'],
    [at(2020, 12, 31), '2020年12月31日'],
  ])('a service message of %d shows "%s"', (instant, text) => {
    expect(showArticleTimeServe(instant)).toBe(text)
  })
})

// In the same year, 25 May to 3 June is one month and 3 - 25 = -22 days, shown as -22 + 30 = 8.
// Across a new year only years count, so four days give "0岁".
test.each([
  [at(2021, 6, 4), at(2021, 6, 3), '未出生'],
  [at(2021, 6, 3), at(2021, 6, 3, 9), '0天'],
  [at(2021, 6, 1), at(2021, 6, 28), '27天'],
  [at(2021, 5, 25), at(2021, 6, 3), '8天'],
  [at(2021, 5, 3), at(2021, 6, 3), '30天'],
  [at(2021, 5, 1), at(2021, 6, 28), '1月'],
  [at(2021, 1, 31), at(2021, 6, 1), '5月'],
  [at(2020, 12, 30), at(2021, 1, 3), '0岁'],
  [at(2014, 6, 1), at(2021, 6, 3), '7岁'],
])('born on %d, a child is on %d "%s" … old', (birthday, now, age) => {
  vi.setSystemTime(now * 1000)
  expect(getAgeBirthday(birthday)).toBe(age)
})

// 1 September 2039 is 232 calendar months on, less one because day 1 comes before day 10. 231
// exceeds 216, so it shows floor(231 / 12) = 19 years.
test.each([
  [at(2020, 5, 10, 8), '出生'],
  [at(2020, 5, 30), '20天'],
  [at(2020, 6, 9), '30天'],
  [at(2020, 6, 10), '1月'],
  [at(2021, 5, 9), '11月'],
  [at(2021, 5, 10), '1岁'],
  [at(2022, 3, 10), '22月'],
  [at(2038, 5, 10), '18岁'],
  [at(2039, 9, 1), '19岁'],
  [at(2020, 4, 30), '-1月'],
])('a record of %d of a child born on 10 May 2020 is "%s"', (date, age) => {
  expect(getAge(date, at(2020, 5, 10))).toBe(age)
})
