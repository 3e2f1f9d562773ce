/*
 * Keeps the current selection of apps and each user's past comparisons in storage. The selection
 * is one list for everybody, while the history holds one entry for each uid, with the app ids by
 * subject. Readers go from histories() to the current user and then to a subject, and fall back to
 * an empty list at each step.
 */
import { userInfo } from '@/core/session/userInfo'
import type { SubjectDetail } from '@/features/courses'
import { listOf, shaped, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import type { SelectedApp } from './keys'

export const isNamed = shaped({ id: text, name: text })
const isPast = shaped({ subject_id: text, subject_name: text, app_id_array: listOf(text) })

export const saveAppSelect = (list: SelectedApp[] = []) => writeStorage('selectApp', list)

export const getAppSelect = () => readStorage('selectApp', listOf(isNamed)) ?? []

const histories = () => readStorage('contrastInfo', listOf(shaped({ uid: text, appInfo: listOf(isPast) }))) ?? []
const currentUid = () => userInfo.getUid ?? ''

/** What the current user has compared, the most recent subject last. */
export const getSubjectAndApp = () => histories().find(({ uid }) => uid === currentUid())?.appInfo ?? []

const pastOf = (subjectId: string) => getSubjectAndApp().find(({ subject_id }) => subject_id === subjectId)

export const getContrastHistory = (subjectId: string) => pastOf(subjectId)?.app_id_array ?? []

/** A subject keeps the name under which it was first recorded. */
export function changeSubjectAndApp({ id, name }: SubjectDetail, app_id_array: string[]) {
  // The old entry is taken out and the new one appended, which keeps the latest subject last:
  // after maths and words, saving maths gives words, maths. The ids replace the former ones and
  // are not merged.
  const appInfo = [
    ...getSubjectAndApp().filter(({ subject_id }) => subject_id !== id),
    { subject_id: id, subject_name: pastOf(id)?.subject_name ?? name, app_id_array },
  ]
  // The whole history is written back, so the other users' entries must be carried along or they
  // would be lost.
  const others = histories().filter(({ uid }) => uid !== currentUid())
  writeStorage('contrastInfo', [...others, { uid: currentUid(), appInfo }])
}
