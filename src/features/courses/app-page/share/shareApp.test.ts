import { expect, it, vi } from 'vitest'
import { eShareType } from '@/core/share/enums'
import { EasyShare } from '@/core/share/share'
import { fakeServer } from '@/testing/fakeServer'
import { appShareData, elementsShareData, shareBy } from './shareApp'

vi.mock('@/core/share/share', async (original) => ({ ...(await original<object>()), EasyShare: vi.fn() }))

const app = { id: 'a1', title: '小火车', pic: 'train.png', grade_final: 8, tags: ['思维', '动画'] }
const shares = { app: () => appShareData(app), elements: () => elementsShareData(app, 2200) }

it.each([
  ['app', eShareType.friends, /^小火车好不好/, /^思维,动画/, 'online-education-detail'],
  ['elements', eShareType.wechat, /^小火车的课程/, /2200项/, 'h5-subject'],
  ['elements', eShareType.qZone, /^我在Velmora查看小火车的课程要素，快来看看吧$/, /^$/, 'h5-subject'],
] as const)('shares the %s through channel %s', async (what, type, heading, summary, page) => {
  fakeServer()
  shareBy({ type }, await shares[what]())
  const [, title, desc, , url] = vi.mocked(EasyShare).mock.lastCall ?? []
  expect(title).toMatch(heading)
  expect(desc).toMatch(summary)
  expect(url).toContain(`${page}?appId=a1&share=1`)
})
