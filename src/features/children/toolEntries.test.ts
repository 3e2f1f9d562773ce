import { beforeEach, expect, test, vi } from 'vitest'
import { services } from '@/core/app/services'
import { sendRequest } from '@/core/server/client'
import { getDataTable, getSFamList } from '@/core/tables/dataMgr'
import { push } from '@/kit/pages'
import { getGoStudentToolUrl, getToolsStudentCity, goHeightDetail } from './toolEntries'

vi.mock('@/core/server/client', () => ({
  command: {},
  sendRequest: vi.fn(),
  checkRsp: (reply: { retcode: number }) => reply.retcode === 0,
}))
vi.mock('@/core/tables/dataMgr', () => ({ getDataTable: vi.fn(), getSFamList: vi.fn() }))
vi.mock('@/kit/pages', () => ({ push: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
})

test.each([
  ['身高评估', '?title=身高评估&type=9&index=1&link=fam_shengao&id=5&nav_title=身高&cate=成长'],
  ['体重记录', '?isHeight=false&title=体重记录&type=12&index=0&link=fam_shengao&id=5&nav_title=身高&cate=成长'],
  ['别的', undefined],
])('the lesson "%s" opens with %s', async (title, query) => {
  const files: Record<string, object> = {
    fam_shengao: {
      id: 5,
      content: [
        { title: '遗传预测', type: 8 },
        { title: '身高评估', type: 9 },
      ],
    },
    fam_tizhong: { id: 6, content: [{ title: '体重记录', type: 12 }] },
  }
  vi.mocked(getSFamList).mockImplementation(async (name: string) => files[name] as never)
  const courses = [{ Link: 'fam_shengao', Name: '身高', Cate: '成长' }]
  vi.mocked(getDataTable).mockResolvedValue({ data_obj: { data: courses } } as never)

  await goHeightDetail(title)
  const route = '/packageTools/family_education/contentDetails/heightDetail'
  expect(vi.mocked(push).mock.calls).toEqual(query ? [[route + query]] : [])
})

test.each([
  [[], 'tools'],
  [[{}], 'main'],
])('with the folders %j the student tool opens at its %s page', async (folders, page) => {
  vi.spyOn(services.studentMgr, 'sendGetStudentStatusList').mockResolvedValue(folders)
  await getGoStudentToolUrl()
  expect(push).not.toHaveBeenCalled()
  await getGoStudentToolUrl(true)
  expect(push).toHaveBeenCalledExactlyOnceWith(`/packageTools/student_status/student_status_${page}`)
})

test.each([
  [
    { retcode: 0, body: { city: 3 } },
    { Id: 3, Area: '海淀区' },
  ],
  [
    { retcode: 0, body: { city: -1 } },
    { Id: -1, Area: '' },
  ],
  [{ retcode: 1 }, null],
])('the answer %j names the district %j', async (data, district) => {
  vi.mocked(sendRequest).mockResolvedValue({ data } as Awaited<ReturnType<typeof sendRequest>>)
  expect(await getToolsStudentCity()).toEqual(district)
})
