import { DAY, dayTimestampToFormatString, HOUR, MINUTE, unixNow } from '@/core/format/time'

/** The time of an order's or an answer's notice. It rounds, so there is a "60分钟前". */
export function timeChangeFun(time: number): string {
  const age = unixNow() - time
  if (age < MINUTE) return '1分钟前'
  if (age < HOUR) return `${Math.round(age / MINUTE)}分钟前`
  if (age < DAY) return `${Math.round(age / HOUR)}小时前`
  return age > DAY && age < 2 * DAY ? '昨天' : dayTimestampToFormatString(time)
}
