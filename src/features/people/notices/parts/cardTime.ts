import { dayTimestampToFormatString } from '@/core/format/time'

const MINUTE = 60
const HOUR = 3600
const DAY = 86_400

/** The time of an order's or an answer's notice. It rounds, so there is a "60分钟前". */
export function timeChangeFun(time: number): string {
  const age = Math.floor(Date.now() / 1000) - time
  if (age < MINUTE) return '1分钟前'
  if (age < HOUR) return `${Math.round(age / MINUTE)}分钟前`
  if (age < DAY) return `${Math.round(age / HOUR)}小时前`
  return age > DAY && age < 2 * DAY ? '昨天' : dayTimestampToFormatString(time)
}
