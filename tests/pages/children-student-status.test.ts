/*
 * Checks four student status routes, two of which receive their data as JSON in the query.
 */
import { checkPages } from '../support/checkPages.ts'

const run = [
  { id: -1, select: 3, currentId: 1 },
  { id: 1, select: 11, currentId: 0 },
]
/**
 * Merged with `rest` into one object and encoded twice, so that after one decoding the value is
 * still percent-encoded; `run` goes into its query as plain JSON.
 */
const document = { Id: 1, Name: '户口簿', Introduce: '全家的户口簿原件', Pictures: '户口簿首页.svg', state: 0 }
const rest = { Time: '', Get1: '', Get2: '', Get3: '', Coordinate: '', areaId: 3, areaName: '海淀区' }

await checkPages({
  '/packageTools/student_status/student_status_main': { shows: '朝阳区学籍文件' },
  '/packageTools/student_status/student_status_tools': { shows: '石景山区' },
  '/packageTools/student_status/student_status_folder': { query: `states=${JSON.stringify(run)}`, shows: '父母身份证' },
  '/packageTools/student_status/student_status_file': {
    query: `file=${encodeURIComponent(encodeURIComponent(JSON.stringify({ ...document, ...rest })))}`,
    shows: '全家的户口簿原件',
  },
})
