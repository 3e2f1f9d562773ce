import { reactive, readonly } from 'vue'
import { addDays, daysInMonth, localDayOf, localMidnight } from '@/core/format/calendar'
import { range } from '@/core/format/numbers'
import { unixNow } from '@/core/format/time'

// A day is the Unix second of its local midnight; 0 stands for none.

const FIRST_YEAR = 2019
const OPEN = -1

export type RangeEnd = 'start' | 'end'

const today = () => addDays(unixNow(), 0)

/** The last year, the last month of a year and the last day of a month that the wheels offer. */
function limitsOf(year: number, month: number) {
  const [lastYear, thisMonth, thisDate] = localDayOf(today())
  const lastMonth = year === lastYear ? thisMonth : 12
  const isThisMonth = year === lastYear && month >= thisMonth
  return { lastYear, lastMonth, lastDate: isThisMonth ? thisDate : daysInMonth(year, month) }
}

/** The years, months and days that the wheels offer while they stand on a day. */
export function wheelsAround(day: number): number[][] {
  const [year, month] = localDayOf(day)
  const { lastYear, lastMonth, lastDate } = limitsOf(year, month)
  return [range(FIRST_YEAR, lastYear), range(1, lastMonth), range(1, lastDate)]
}

/** A range of whole days as it is chosen on wheels. Its start never lies after its end, nor its end after today. */
export function useDayRange() {
  const days = reactive({ start: 0, end: 0, onWheels: today(), edited: 'start' as RangeEnd })

  function set(which: RangeEnd, day: number) {
    days[which] = day
    if (!days.start || !days.end || days.start <= days.end) return
    if (which === 'start') days.end = Math.min(addDays(day, 1), today())
    else days.start = Math.max(addDays(day, -1), localMidnight([FIRST_YEAR, 1, 1]))
  }

  return {
    days: readonly(days),
    begin: () => set('start', days.onWheels),
    clear: () => void Object.assign(days, { start: 0, end: 0 }),

    edit(which: RangeEnd) {
      days.edited = which
      days.onWheels = days[which] || today()
      set(which, days.onWheels)
    },

    /** A month or a day that the new year or month doesn't offer becomes the last one that it does. */
    turnTo([year = FIRST_YEAR, month = 1, date = 1]: number[]) {
      const { lastMonth, lastDate } = limitsOf(year, month)
      days.onWheels = localMidnight([year, Math.min(month, lastMonth), Math.min(date, lastDate)])
      set(days.edited, days.onWheels)
    },

    /** The first second of the start and the last of the end; -1 for an open side. */
    seconds: (): [start: number, end: number] => [days.start || OPEN, days.end ? addDays(days.end, 1) - 1 : OPEN],
  }
}
