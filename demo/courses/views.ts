/*
 * Turns an app into what one user sees: a short list entry or the full page. The page joins the
 * entry with rating figures, goods on offer, the introduction and numbers from the app's circle.
 * Membership, own rating, earnings and threads are looked up for the given user, so a result
 * belongs to that user alone.
 */
import { eThreadSortType, newThreadType } from '../../src/core/content/enums.ts'
import type { AppListItem, CourseGoods, OnlineApp } from '../../src/features/courses/records.ts'
import type { User } from '../account/users.ts'
import { circles } from '../circles/circles.ts'
import { isMember } from '../circles/memberships.ts'
import { threadsIn } from '../circles/threadLists.ts'
import { type Goods, goodsById, isOnSale, sellableSkus } from '../mall/goods.ts'
import { listItemOf } from '../mall/views.ts'
import { blocksOf } from '../reading/blocks.ts'
import type { App } from './apps.ts'
import { gradeOf, ratingFigures } from './grades.ts'

// An app as one user gets to see it.

export const circleOf = (app: App) => circles.find(({ app_id }) => app_id === app.id)!

/**
 * Ids that the mall does not know are skipped, so the list can be shorter than `app.goods`.
 */
export const goodsOf = (app: App) => app.goods.flatMap((id) => goodsById(id) ?? [])

export function appListItem(app: App): AppListItem {
  const { id, title, pic, tags } = app
  return { id, title, pic, tags, grade_final: gradeOf(app) }
}

/**
 * `earn` is divided by 100 and sent as text with two decimals: 1250 becomes "12.50". Goods that
 * are not on sale stay in the list with status 2.
 */
const courseGoods = (goods: Goods, user: User): CourseGoods => ({
  id: goods.id,
  title: goods.title,
  pic: goods.ppt[0] ?? '',
  status: isOnSale(goods) ? 1 : 2,
  booking_off_ts: goods.booking_off_ts,
  store_list: sellableSkus(goods).map(({ store_id, price, is_default }) => ({ store_id, price, is_default })),
  earning: (listItemOf(goods, user).earn / 100).toFixed(2),
})

/** An app without a maker has had no picture taken for it. */
function introductionOf({ title, pitch, tags, ages, weeklyLessons, maker }: App) {
  // The path is built from the title and the last tag, so changing either, or adding a tag at the
  // end, points to another picture.
  const poster = { type: 'p_0', content: `demo/course/${title}：${tags.at(-1)}.svg` }
  const details = [
    '# 适合谁',
    `${ages[0]}到${ages[1]}岁的孩子。第一次打开时有一个小测验，会按结果推荐从哪里学起。`,
    '# 怎么学',
    `- 每周${weeklyLessons}节，时间可以自己安排`,
    '- 学满二十分钟，会提醒孩子休息眼睛',
    '- 家长可以设定每天最多用多久',
    '> 建议先陪孩子试用几天，再决定要不要长期学。',
  ]
  // The poster stands between the opening sentence and the details. The details are joined by line
  // breaks first, since `blocksOf` takes one text.
  return [...blocksOf({ text: pitch }), ...(maker ? [poster] : []), ...blocksOf({ text: details.join('\n') })]
}

export function appDetail(app: App, user: User): OnlineApp {
  // Destructuring needs a circle to be there, so a new app has to come with a circle that carries
  // its `app_id`.
  const { _id, title, dist_name, app_id } = circleOf(app)
  const threads = threadsIn(_id, user)
  // Diaries are part of `threads` and are subtracted again below: 12 threads with 3 diaries give
  // `diary_num` 3 and `threads_num` 9.
  const diary_num = threads.filter(({ more }) => more?.type === newThreadType.DIARY).length
  return {
    ...appListItem(app),
    ...ratingFigures(app, user.uid),
    supplier: app.maker ?? '',
    website: app.maker ? `https://example.com/apps/${app.id}` : '',
    subject_list: app.subjects.map(({ id, name }) => ({ id, name })),
    items: goodsOf(app).map((goods) => courseGoods(goods, user)),
    circle: { _id, title, dist_name, app_id, focus: isMember(user.uid, _id) ? 1 : 0 },
    detais: JSON.stringify(introductionOf(app)),
    thread_ask_count: threadsIn(_id, user, eThreadSortType.questions).length,
    thread_good_count: threadsIn(_id, user, eThreadSortType.essence).length,
    diary_num,
    threads_num: threads.length - diary_num,
  }
}
