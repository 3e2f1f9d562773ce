// Instants are Unix seconds, shown in the phone's time zone.

export const MINUTE = 60
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR
const WEEK = 7 * DAY

export const toDate = (instant: number) => new Date(instant * 1000)
export const toInstant = (date: Date) => Math.floor(date.getTime() / 1000)
export const unixNow = () => Math.floor(Date.now() / 1000)

export const twoDigits = (number: number) => String(number).padStart(2, '0')
const secondsSince = (instant: number) => Math.round(Date.now() / 1000) - instant

/** Not used yet. */
export const getCurrentTimeStamp = () => Date.now()

/** YYYY-MM-DD */
export function dayTimestampToFormatString(instant: number, separator = '-'): string {
  const date = toDate(instant)
  const year = String(date.getFullYear()).padStart(4, '0')
  return [year, twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join(separator)
}

function clock(instant: number): string {
  const date = toDate(instant)
  return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`
}

/** YYYY-MM-DD HH:mm */
export function minuteTimestampToFormatString(instant: number): string {
  return `${dayTimestampToFormatString(instant)} ${clock(instant)}`
}

/** YYYY-MM-DD HH:mm:ss */
export function timestampToFormatString(instant: number): string {
  return `${minuteTimestampToFormatString(instant)}:${twoDigits(toDate(instant).getSeconds())}`
}

export const timestampToFormatString2 = timestampToFormatString

export const showActivityTime = minuteTimestampToFormatString

/** YYYY-MM-DD HH:mm, or "" for 0. */
export function showOrderTime(instant: number): string {
  return instant ? minuteTimestampToFormatString(instant) : ''
}

/** MM-DD HH:mm */
export const showTimeInYear = (instant: number) => minuteTimestampToFormatString(instant).slice('YYYY-'.length)

/** Above a message of a conversation, without leading zeros: 3月3日 9:7 */
export function showChatTime(instant: number): string {
  const date = toDate(instant)
  return `${date.getMonth() + 1}月${date.getDate()}日 ${date.getHours()}:${date.getMinutes()}`
}

export function showArticleTime(instant: number): string {
  if (!instant) return ''
  const age = secondsSince(instant)
  if (age < MINUTE) return '刚刚'
  if (age < HOUR) return `${Math.floor(age / MINUTE)}分钟前`
  const isToday = toDate(instant).getDate() === new Date().getDate()
  return age < DAY && isToday ? `今天 ${clock(instant)}` : minuteTimestampToFormatString(instant)
}

export function showArticleTimeServe(instant: number): string {
  const age = secondsSince(instant)
  if (!instant || age <= 0) return ''
  if (age < MINUTE) return `${age}秒前`
  if (age < HOUR) return `${Math.floor(age / MINUTE)}分钟前`
  if (age < DAY) return `${Math.floor(age / HOUR)}小时前`
  if (age < WEEK) return `${Math.floor(age / DAY)}天前`
  const date = toDate(instant)
  const year = date.getFullYear() === new Date().getFullYear() ? '' : `${date.getFullYear()}年`
  return `${year}${date.getMonth() + 1}月${date.getDate()}日`
}

/** Hours, minutes and seconds of a countdown. The hours go on past 24. */
export const clockParts = (seconds: number) => [seconds / HOUR, (seconds / MINUTE) % 60, seconds % 60].map(Math.floor)

/** A countdown as 01:02:05 */
export const paddedClock = (seconds: number) => clockParts(seconds).map(twoDigits).join(':')

/** A child's age today, as its cards show it. */
export function getAgeBirthday(birthday: number): string {
  const birth = toDate(birthday)
  const now = new Date()
  if (birth > now) return '未出生'
  if (birth.getFullYear() !== now.getFullYear()) {
    return `${Math.floor((now.getTime() - birth.getTime()) / (365 * DAY * 1000))}岁`
  }
  const months = now.getMonth() - birth.getMonth()
  const days = now.getDate() - birth.getDate()
  if (months === 0) return `${days}天`
  if (months > 1) return `${months}月`
  return days <= 0 ? `${days + 30}天` : '1月'
}

const OLDEST_CHILD = 18

/**
 * A child's age on the date of a record, in the units of the growth tables: "出生", days, months or years.
 * Up to 18 years a broken year stays in months, or a toddler would be measured against a much younger child.
 */
export function getAge(instant: number, birthday: number): string {
  const months = fullMonthsBetween(toDate(birthday), toDate(instant))
  const days = Math.floor((instant - birthday) / DAY)
  if (toDate(instant).toDateString() === toDate(birthday).toDateString()) return '出生'
  if (months === 0) return `${days}天`
  const hasFullYears = months > 0 && (months % 12 === 0 || months > OLDEST_CHILD * 12)
  return hasFullYears ? `${Math.floor(months / 12)}岁` : `${months}月`
}

function fullMonthsBetween(from: Date, to: Date): number {
  const months = (to.getFullYear() - from.getFullYear()) * 12 + to.getMonth() - from.getMonth()
  return to.getDate() < from.getDate() ? months - 1 : months
}
