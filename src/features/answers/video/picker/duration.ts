import { twoDigits } from '@/core/format/time'

/** Milliseconds as minutes and seconds: 01:05 */
export function getDuration(duration: number) {
  const seconds = Math.floor(duration / 1000)
  return [Math.floor(seconds / 60), seconds % 60].map(twoDigits).join(':')
}
