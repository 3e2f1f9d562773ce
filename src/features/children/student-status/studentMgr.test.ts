/*
 * Runs saveFolder and deleteFolder against a fake server whose folder list is set up from bare
 * times, since the time alone identifies a folder. The tests look at both the returned outcome and
 * the list that was sent back, because a change always submits the whole list.
 */
import { beforeEach, expect, test } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import type { StudentStatusFolder } from './records'
import { deleteFolder, saveFolder } from './studentMgr'

const folder = (folder_time: number): StudentStatusFolder => ({
  folder_name: '',
  folder_time,
  folder_area: '',
  folder_question_state_list: [],
  files_list: [],
})

function serverWith(times: number[]) {
  const server = fakeServer({
    getStudentStatusList: { folder_list: times.map(folder) },
    setStudentStatusList: (data) => data,
  })
  // Undefined when nothing was sent, which is how the tests below prove that no list went out.
  return { ...server, stored: () => server.sent('setStudentStatusList')[0]?.folder_list.map((one) => one.folder_time) }
}

beforeEach(() => actAs())

// An undefined key falls back to the folder's own time. In the last row folder 9 is stored
// already, so its own place wins over key 1 and folder 1 survives.
test.each([
  ['a new folder goes to the end', [1, 2], undefined, [1, 2, 9]],
  ['a saved one keeps its place, also in a full list', [1, 9, 3], undefined, [1, 9, 3]],
  ['the chosen one gives way', [1, 2, 3], 2, [1, 9, 3]],
  ['a second try costs no second folder', [1, 9, 3], 1, [1, 9, 3]],
])('%s', async (_, before, key, after) => {
  const { stored } = serverWith(before)
  expect(await saveFolder(folder(9), key)).toBe('saved')
  expect(stored()).toEqual(after)
})

test('a fourth folder is not sent: the three come back to choose from', async () => {
  const { stored } = serverWith([1, 2, 3])
  expect(await saveFolder(folder(9))).toHaveLength(3)
  expect(stored()).toBeUndefined()
})

// Sending a list built without knowing the others would wipe them, so an unanswered read has to
// stop both saving and deleting.
test('nothing is sent while the other folders are unknown', async () => {
  const { stored, answer } = serverWith([1, 2])
  answer({ getStudentStatusList: offline })
  expect(await saveFolder(folder(9))).toBe('failed')
  expect(await deleteFolder(1)).toBeUndefined()
  expect(stored()).toBeUndefined()
})
