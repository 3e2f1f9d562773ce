/*
 * Remembers for each app the subject shown last, and settles which one its page opens with. Stored
 * entries are checked for their shape on reading, and count as none when there is nothing to use.
 */
import { listOf, shaped, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import type { OnlineApp, SubjectDetail } from '../records'

const isSound = listOf(shaped({ app_id: text, subjectDetail: shaped({ id: text, name: text }) }))

const stored = () => readStorage('subjectStorage', isSound) ?? []

export function rememberSubject(appId: string, { id, name }: SubjectDetail) {
  // Taking out the app's old entry first keeps one entry for each app.
  const others = stored().filter(({ app_id }) => app_id !== appId)
  writeStorage('subjectStorage', [...others, { app_id: appId, subjectDetail: { id, name } }])
}

/** The subject that an app's page opens with: the one asked for, else the one shown last, else the app's first. */
export function settleSubject(app: Pick<OnlineApp, 'id' | 'subject_list'>, askedId?: string) {
  const subjectWith = (subjectId?: string) => app.subject_list.find(({ id }) => id === subjectId)
  const asked = subjectWith(askedId)
  const last = stored().find(({ app_id }) => app_id === app.id)?.subjectDetail
  const subject = asked ?? subjectWith(last?.id) ?? app.subject_list.at(0)
  // A remembered subject that is not on offer now is not overwritten by the fallback: with 7
  // stored and 3 and 5 offered, 3 is shown and 7 is kept.
  if (subject && (asked || !last)) rememberSubject(app.id, subject)
  return subject
}
