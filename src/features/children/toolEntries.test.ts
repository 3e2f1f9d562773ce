/*
 * Checks which page the student tool opens for a given folder list, and how the stored city number
 * becomes a district with a name.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { push } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { getGoStudentToolUrl, getToolsStudentCity } from './toolEntries'

vi.mock('@/kit/pages')

beforeEach(() => {
  vi.clearAllMocks()
})

// A failed request is treated like an empty list. The first call, without `navigate`, must load
// without opening a page.
test.each([
  [{ folder_list: [] }, 'tools'],
  [{ folder_list: [{ folder_area: '海淀区' }] }, 'main'],
  [offline, 'tools'],
])('after the answer %j the student tool opens at its %s page', async (getStudentStatusList, page) => {
  fakeServer({ getStudentStatusList })
  await getGoStudentToolUrl()
  expect(push).not.toHaveBeenCalled()
  await getGoStudentToolUrl(true)
  expect(push).toHaveBeenCalledExactlyOnceWith(`/packageTools/student_status/student_status_${page}`)
})

// -1 matches no entry of the district table and so gets an empty name, whereas a refusal gives
// null and stays distinguishable from "not chosen yet".
test.each([
  [{ city: 3 }, { Id: 3, Area: '海淀区' }],
  [{ city: -1 }, { Id: -1, Area: '' }],
  [refusal(1), null],
])('the answer %j names the district %j', async (answer, district) => {
  fakeServer({ getToolsStudentCity: answer })
  expect(await getToolsStudentCity()).toEqual(district)
})
