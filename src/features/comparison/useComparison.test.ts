/*
 * Opens comparisons with different queries, stored choices and server answers, and reads the
 * result as a string of column names. The fake server builds a name from the app id and the
 * subject id, so A2 is app A loaded for subject 2. Storage links the steps: a choice is saved as
 * the picker would leave it, then applied, and the history shows what was remembered. Several
 * tests also count requests or hold an answer back to check caching and order.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { removeStorage } from '@/kit/io/storage'
import type { Query } from '@/kit/pages'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import '@/testing/appPages'
import { actAs } from '@/testing/user'
import { changeSubjectAndApp, getContrastHistory, getSubjectAndApp, saveAppSelect } from './courseContrastMgr'
import { comparisonShareData } from './shareComparison'
import { useComparison } from './useComparison'

const MATHS = { id: '1', name: '数学' }
const ART = { id: '2', name: '美术' }
const subjectDetail = JSON.stringify(MATHS)
/**
 * The ids are of unknown type so that a test can also build a malformed link, such as one with the
 * number 3.
 */
const shared = (...ids: unknown[]) => ({ share: '1', subjectDetail, appList: JSON.stringify(ids) })

/** An app's name tells for which subject it was loaded. */
const ANSWERS: Answers = {
  cmdGetUserHotApp: { list: ['A', 'B'] },
  cmdGetAppCourseElements: ({ app_id_array, subject_id }) => ({
    list: app_id_array.map((app_id) => ({ app_id, app_name: app_id + subject_id, subject_ele_list: [] })),
  }),
}

beforeEach(() => {
  actAs()
  // A history left by one test would otherwise be used in place of the popular apps in the next.
  removeStorage('contrastInfo')
})

/**
 * Waits for the end of loading, whatever it is: a failed load or a missing subject also lets the
 * test go on.
 */
async function open(query: Query, answers?: Answers, hasBegun = false) {
  const server = fakeServer({ ...ANSWERS, ...answers })
  const comparison = useComparison(query, hasBegun)
  await vi.waitFor(() => expect(comparison.apps.state).not.toBe('loading'))
  return {
    ...comparison,
    server,
    columns: () => comparison.matrix.value.app_list.map(({ name }) => name).join(' '),
    pick(...ids: string[]) {
      saveAppSelect(ids.map((id) => ({ id, name: id })))
      return comparison.applyChoice()
    },
  }
}

// An opening app is joined by the first popular app other than itself, so C gets A. A list with a
// wrong type, or with five apps where four are allowed, gives way to the popular ones. Without a
// usable subject nothing is compared.
test.each<[Query, string]>([
  [{ comeFrom: '1', subjectDetail, appId: 'A' }, 'A1 B1'],
  [{ comeFrom: '1', subjectDetail, appId: 'B' }, 'B1 A1'],
  [{ comeFrom: '1', subjectDetail, appId: 'C' }, 'C1 A1'],
  [{ comeFrom: '2' }, ''],
  [shared('D', 'C'), 'D1 C1'],
  [shared('D', 3), 'A1 B1'],
  [shared(...'CDEFG'), 'A1 B1'],
  [{ ...shared('D', 'C'), subjectDetail: '{"id":{}}' }, ''],
])('opened with %j it compares "%s"', async (query, expected) => {
  // Z must not show up in any row: a fresh opening discards the stored choice before loading, and
  // the later applyChoice finds nothing to apply.
  saveAppSelect([{ id: 'Z', name: 'of an earlier visit' }])
  const { columns, applyChoice } = await open(query)
  await applyChoice()
  expect(columns()).toBe(expected)
})

test('after a reload it goes on with the apps that were chosen since, else with those compared last', async () => {
  const query = { comeFrom: '1', subjectDetail, appId: 'A' }
  saveAppSelect([{ id: 'C', name: 'C' }])
  expect((await open(query, {}, true)).columns()).toBe('C1')
  // The first load has used up the stored choice and written C to the history, so this one gets C
  // from there instead of pairing A with a popular app.
  expect((await open(query, {}, true)).columns()).toBe('C1')
})

test('from the home tab each user goes on with the subject that was compared last', async () => {
  changeSubjectAndApp(MATHS, ['C'])
  changeSubjectAndApp(ART, ['D'])
  // Comparing maths again moves it behind art, which makes it the subject to go on with.
  changeSubjectAndApp({ ...MATHS, name: '算术' }, ['E', 'F'])
  actAs(USER_AUTH.AUTH_PHONE, 'other')
  expect(getSubjectAndApp()).toEqual([])
  changeSubjectAndApp(ART, ['G'])
  actAs()

  const { columns, subject, confirmSubject } = await open({ comeFrom: '2' })
  expect([subject.value, columns()]).toEqual([MATHS, 'E1 F1'])
  await confirmSubject(ART)
  expect(columns()).toBe('D2')
})

test('a choice keeps the columns that stay, loads only what is new, and is applied once', async () => {
  const { columns, pick, deleteApp, applyChoice, server } = await open(shared('A', 'D'))
  // A stays and leads, B and C follow in the order chosen, and D goes. Just B and C are requested.
  await pick('B', 'C', 'A')
  expect(columns()).toBe('A1 B1 C1')
  deleteApp('B')
  // The choice was cleared when it was applied, so this call must not bring the deleted B back.
  await applyChoice()
  expect(getContrastHistory(MATHS.id)).toEqual(['A', 'C'])
  // D and B were loaded earlier for this subject, so this choice causes no third request.
  await pick('D', 'B')
  expect(columns()).toBe('D1 B1')
  expect(server.sent('cmdGetAppCourseElements').map(({ app_id_array }) => app_id_array.join())).toEqual(['A,D', 'B,C'])
})

test('an app does not stand alone because the others failed to load', async () => {
  const query = { comeFrom: '1', subjectDetail, appId: 'A' }
  const { apps, columns, server } = await open(query, { cmdGetUserHotApp: refusal(1) })
  // Had A been shown alone, it would have been written to the history and a retry would have gone
  // on from there.
  expect([apps.state, getContrastHistory(MATHS.id)]).toEqual(['failed', []])
  server.answer(ANSWERS)
  await apps.refresh()
  expect(columns()).toBe('A1 B1')
})

test('a choice that fails to load costs neither the comparison nor its history', async () => {
  const { columns, pick, server, isApplyingChoice } = await open(shared('A', 'B'))
  server.answer({ cmdGetAppCourseElements: offline })
  await pick('C', 'D')
  expect([columns(), getContrastHistory(MATHS.id), isApplyingChoice.value]).toEqual(['A1 B1', ['A', 'B'], false])
})

test('an anchored app comes first, stays there when released, and takes the anchor along when removed', async () => {
  const { columns, toggleAnchor, deleteApp, anchorageAppId } = await open(shared('A', 'B', 'C'))
  toggleAnchor('C')
  toggleAnchor('C')
  // The history keeps A, B, C because anchoring reorders the columns without remembering them.
  expect([columns(), anchorageAppId.value, getContrastHistory(MATHS.id)]).toEqual(['C1 A1 B1', '', ['A', 'B', 'C']])
  toggleAnchor('B')
  deleteApp('B')
  expect([columns(), anchorageAppId.value]).toEqual(['C1 A1', ''])
})

test('nothing of one subject stands under another, be it late, loaded before or left by a failure', async () => {
  const { columns, pick, confirmSubject, apps, server } = await open(shared('A', 'B'))
  const late = pending<{ list: { app_id: string; subject_ele_list: [] }[] }>()
  server.answer({ cmdGetAppCourseElements: late.answer, cmdGetUserHotApp: offline })
  // The choice is still waiting for C when the subject changes, so its answer arrives under art
  // and must be dropped.
  const changes = [pick('A', 'C'), confirmSubject(ART)]
  late.resolve({ list: [{ app_id: 'C', subject_ele_list: [] }] })
  await Promise.all(changes)
  expect([apps.state, columns(), getContrastHistory(ART.id)]).toEqual(['failed', '', []])

  server.answer(ANSWERS)
  await apps.refresh()
  // A and B are loaded afresh although maths has them, because loaded apps are kept by subject and
  // app.
  expect(columns()).toBe('A2 B2')
})

// With a single app the title gets two empty names, while the second title still names that app.
test.each([
  [['A', 'B', 'C'], '课程对比：A1 B1', '我在Velmora对比A1和B1，快来看看吧!'],
  [['A'], '课程对比： ', '我在Velmora对比A1，快来看看吧!'],
])('the share of %j names the first two apps', async (ids, title, title2) => {
  const { matrix } = await open(shared(...ids))
  expect(await comparisonShareData(MATHS, matrix.value)).toMatchObject({ title, title2 })
})
