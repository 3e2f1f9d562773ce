/*
 * Checks the title, summary and path that an app or its course elements are shared with, for
 * different channels.
 */
import { expect, it } from 'vitest'
import { eShareType } from '@/core/share/enums'
import { fakeServer } from '@/testing/fakeServer'
import { appShareData, elementsShareData, timelineWording } from './shareApp'

/**
 * The sum 3 + 2 + 7 is the 12 that the first title must name.
 */
const written = { review_num: 3, diary_num: 2, threads_num: 7 }
const app = { id: 'a1', title: '小火车', pic: 'train.png', grade_final: 8, tags: ['思维', '动画'], ...written }
/**
 * Functions, so that no text is asked for before the case has set up its fake server.
 */
const shares = {
  app: () => appShareData(app),
  newApp: () => appShareData({ ...app, review_num: 0, diary_num: 0, threads_num: 0 }),
  elements: () => elementsShareData(app, 2200),
}

it.each([
  ['app', eShareType.friends, /^小火车好不好.*12条/, /^思维,动画/, 'online-education-detail'],
  ['newApp', eShareType.wechat, /^小火车适合孩子吗/, /^思维,动画/, 'online-education-detail'],
  ['elements', eShareType.wechat, /^小火车的课程/, /2200项/, 'h5-subject'],
  ['elements', eShareType.qZone, /^我在Velmora查看小火车的课程要素，快来看看吧$/, /^$/, 'h5-subject'],
] as const)('shares the %s through channel %s', async (what, type, heading, summary, page) => {
  fakeServer()
  const data = await shares[what]()
  // The timeline wording is spread last to win over the usual one; where it is undefined, the
  // spread changes nothing, as for `app` through `friends`.
  const { title, desc, path } = { ...data, ...timelineWording({ type }, data) }
  expect(title).toMatch(heading)
  expect(desc).toMatch(summary)
  expect(path).toContain(`${page}?appId=a1&share=1`)
})
