/*
 * Keeps for each user the ids of the apps they opened, newest first, and hands them out as apps.
 */
import { keptByUser } from '../frame/store.ts'
import { type App, existingApp, isOfSubject } from './apps.ts'

const PARENT = '10001'
const SEEN_BY_PARENT = 'a5 a11 a2 a13 a4 a8 a6 a30 a24 a15 a3 a32 a12 a17 a7'.split(' ')

/**
 * The starting array is a shared constant, so `noteView` and `forgetViews` assign new arrays
 * instead of changing it in place.
 */
const history = keptByUser('viewed apps', (uid) => ({ ids: uid === PARENT ? SEEN_BY_PARENT : [] }))

/** Newest first; the subject "" stands for all. */
export const viewedApps = (uid: string, subjectId = '') =>
  history(uid)
    .ids.map(existingApp)
    .filter((app) => isOfSubject(app, subjectId))

export function noteView(uid: string, app: App) {
  const viewed = history(uid)
  viewed.ids = [app.id, ...viewed.ids.filter((id) => id !== app.id)]
}

export function forgetViews(uid: string, subjectId = '') {
  const viewed = history(uid)
  // The subject "" fits every app and thus empties the history.
  viewed.ids = viewed.ids.filter((id) => !isOfSubject(existingApp(id), subjectId))
}
