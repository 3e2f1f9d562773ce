import { DAY } from '@/core/format/time'

/**
 * Whether a period of a timetable holds at that moment: "4.15" on that day, "<4.15" and ">4.15" before and after the
 * day begins, "4.15-4.20" until the second day begins. All dates lie in the present year. An unreadable one never holds.
 */
export function sectionTime(period: string, now = new Date()) {
  const moment = now.getTime()
  const [first = Number.NaN, second] = period.split('-').map((part) => midnightOf(part, now.getFullYear()))
  if (second !== undefined) return first < moment && moment < second
  if (period.includes('<')) return moment < first
  if (period.includes('>')) return first < moment
  return first < moment && moment < first + DAY * 1000
}

/** NaN where the text holds no date of the form month.day */
function midnightOf(text: string, year: number) {
  const [, month, day] = /^[^\d.]*(\d\d?)\.(\d\d?)(?![\d.])/.exec(text) ?? []
  const date = new Date(year, Number(month) - 1, Number(day))
  const isInCalendar = date.getMonth() === Number(month) - 1
  return isInCalendar ? date.getTime() : Number.NaN
}
