import { sendChange } from '@/core/client/requests'
import type { BrowseTime } from '@/core/session/records'
import { useRecord } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'
import { eNewbieTaskFinishType } from '@/core/user/enums'
import { onUnload } from '@/kit/pages'
import { type CourseKind, courseKind } from '../records'

const MINUTE_MS = 60_000

/** The minutes that the server knows count only while it knows none of the other kind. */
export function timeToReport(allTime: BrowseTime[], kind: CourseKind, minutes: number) {
  const known = allTime.every(({ type }) => Number(type) === kind) ? allTime.at(-1)?.time : undefined
  return Math.max(known ?? 0, minutes)
}

/** Tells the server how long the coach was open: when it closes, and for a task also after the first minute. */
export function useBrowseReport(kind: CourseKind, taskId?: string) {
  const loadDate = Date.now()
  const profile = useRecord(() => getUserInfo(), { everyShow: true })

  const minutesOpen = () => Math.floor((Date.now() - loadDate) / MINUTE_MS)
  const report = (type: CourseKind, minutes: number) =>
    sendChange('cmdFamEduBrowse', {
      type,
      time: timeToReport(profile.value?.browse_famedu_class_list ?? [], type, minutes),
    })

  onUnload(() => report(kind, minutesOpen()))

  if (!taskId) return
  const taskKind = Number(taskId) === eNewbieTaskFinishType.view_family ? courseKind.family : courseKind.study
  // It outlives the page on purpose. A timer may fire a little before the clock has counted its minute.
  setTimeout(() => report(taskKind, Math.max(minutesOpen(), 1)), MINUTE_MS)
}
