/*
 * Checks which lesson `goHeightDetail` picks by its title and with which query it opens the page.
 * Navigation is mocked, and the tables come from a fake server.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { goHeightDetail } from './lessonEntries'

vi.mock('@/kit/pages')

beforeEach(() => {
  vi.clearAllMocks()
})

const files = {
  'fam_shengao.json': () => ({
    id: 5,
    content: [
      { title: '遗传预测', type: 8 },
      { title: '身高评估', type: 9 },
    ],
  }),
  'fam_tizhong.json': () => ({ id: 6, content: [{ title: '体重记录', type: 12 }] }),
  'fam_sub.json': () => ({ data: [{ Link: 'fam_shengao', Name: '身高', Cate: '成长' }] }),
}
/**
 * These fields are the same for both lessons: a weight lesson also opens with the link and id of
 * the height file.
 */
const course = { link: 'fam_shengao', id: 5, nav_title: '身高', cate: '成长' }

// An undefined lesson means that no page may open.
test.each([
  ['身高评估', { type: 9, index: 1 }],
  ['体重记录', { type: 12, index: 0, isHeight: false }],
  ['别的', undefined],
])('the lesson "%s" opens with %j', async (title, lesson) => {
  fakeServer({}, files)
  await goHeightDetail(title)
  const route = '/packageTools/family_education/contentDetails/heightDetail'
  expect(vi.mocked(push).mock.calls).toEqual(lesson ? [[route, { title, ...lesson, ...course }]] : [])
})
