/*
 * Checks which rows of the index count for a district and what is made of them. All tests read the
 * same small table, served afresh before each one, and the timetable's row leads on to a second
 * file. Rows of several districts and kinds are mixed in it, so that a wrong filter shows in the
 * result.
 */
import { beforeEach, expect, test } from 'vitest'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { MISSING } from '@/core/use/useRecord'
import { fakeServer } from '@/testing/fakeServer'
import { loadEnrolmentFile, loadPolicies, loadProcess, loadTimetable } from './districtFiles'
import { eAreaFilesType } from './records'

const { Time, File, Process } = eAreaFilesType

/**
 * An Id divided by 100 and rounded down gives the district: 103 belongs to 1, 1101 to 11. A row's
 * own Enable overrides the default of 1.
 */
const index = [
  { Id: 103, Cate: File, Name: '乙' },
  { Id: 1101, Cate: File, Name: '通州区的' },
  { Id: 102, Cate: File, Name: '停用的', Enable: 0 },
  { Id: 101, Cate: File, Name: '甲' },
  { Id: 104, Cate: Process, Path: 'steps/old.png' },
  { Id: 105, Cate: Process, Path: 'steps/1.png\r\n,,steps/2.png,' },
  { Id: 1102, Cate: Process, Path: ['steps/3.png'] },
  { Id: 106, Cate: Time, Link: 'old' },
  { Id: 107, Cate: Time, Link: 'new' },
].map((row) => ({ Enable: 1, ...row }))

const timetable = { id: 7, content: [{ id: 1, title: '报名', content_list: [] }] }

beforeEach(() => {
  fakeServer(
    {},
    {
      'files_index.json': () => ({ title_info: [], data: index }),
      'xueji_json/new.json': () => timetable,
      'xueji_json/blank.json': () => ({ id: 8 }),
    },
  )
})

test("policies are the district's own rows in use, in the order of the table", async () => {
  // 103 stays before 101, since nothing sorts by Id; 102 is out of use.
  expect((await loadPolicies(1)).map(({ Name }) => Name)).toEqual(['乙', '甲'])
  expect((await loadPolicies(11)).map(({ Name }) => Name)).toEqual(['通州区的'])
})

test.each([
  [1, ['steps/1.png', 'steps/2.png']],
  [11, ['steps/3.png']],
  [2, []],
])('the process of district %i is that of its last row, without empty paths', async (areaId, paths) => {
  expect(await loadProcess(areaId)).toEqual(paths.map((path) => getUpImageFullUrl(path)))
})

test('the timetable is that of the last row, and empty without one', async () => {
  // Row 107 wins over 106, whose file isn't served here.
  expect(await loadTimetable(1)).toEqual(timetable)
  expect(await loadTimetable(2)).toEqual({ content: [] })
})

test.each(['', '../json/texts', 'blank'])('the link "%s" names nothing to show', async (link) => {
  expect(await loadEnrolmentFile(link)).toBe(MISSING)
})
