// @vitest-environment node
import { expect, it } from 'vitest'
import type { OnlineAppQuery } from '../../src/features/courses/records.ts'
import { server } from '../frame/server.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { apps } from './apps.ts'
import { viewedApps } from './history.ts'

/**
 * The id of 数学, which is second in the tree of `classes.ts`: 101 + 1. Moving the subject there
 * changes this number.
 */
const MATHS = '102'

/**
 * A query that filters nothing out: `fits` skips empty ids, finds the empty keyword in any text
 * and reads an empty age range as unbounded. With `is_first` at 0 the search takes the filtering
 * branch, so a test spreads just its own criteria over this.
 */
const EVERYTHING: OnlineAppQuery = {
  ...{ subject_tag: '', subject_sec_tag: '', class_first_tag: '', class_sec_tag: '' },
  ...{ anchor: '', sort: '', keyword: '', age_range: [], is_first: 0, search_type: -1 },
}

it('gives every app a circle, its goods and an icon of its own', async () => {
  // Holds the SVG sources themselves. Two apps with the same picture collapse into one entry, and
  // the size then falls short of the number of apps.
  const icons = new Set<string>()
  for (const { id, goods } of apps) {
    const { body } = await send('shopOnlineAppDetail', { app_id: id, is_self_filter: 1 })
    expect(body.circle.app_id).toBe(id)
    // `goodsOf` silently drops ids that the mall does not know, so a mistyped id among an app's
    // goods shows up here as a missing entry.
    expect(body.items.map((item) => item.id)).toEqual(goods)
    const icon = await server.request(`/cdn/${body.pic}`)
    expect(icon.status, body.pic).toBe(200)
    icons.add(await icon.text())
  }
  expect(icons.size).toBe(apps.length)
})

it('names and grades an app alike on its page, in its circle, in a thread and in a diary book', async () => {
  const { body: app } = await send('shopOnlineAppDetail', { app_id: 'a1', is_self_filter: 1 })
  const { body: thread } = await send('viewThread', { threadId: 't1008' })
  const { body: book } = await send('dirayBookDetail', { book_id: 'd40' })
  expect(app.circle.title).toBe(app.title)
  expect(thread).toMatchObject({ app_name: app.title, items: [{ item_title: app.title }] })
  expect(book.app_info).toEqual({ name: app.title, grade_final: app.grade_final })
})

// Ids follow from places in the trees: 105 is 美术, 1023 the third child of 数学, 2022 the second
// child of 直播课. The titles are compared in order, which with an empty sort key is that of
// `listedApps`.
it.each<[Partial<OnlineAppQuery>, string[]]>([
  [{ subject_tag: '105' }, ['青禾小课堂', '画笔说故事', '蜡笔涂涂']],
  [{ subject_tag: MATHS, subject_sec_tag: '1023', age_range: [13, 18] }, ['圆规几何画板']],
  [{ subject_tag: MATHS, class_first_tag: '202', class_sec_tag: '2022' }, ['灯塔同步课']],
  [{ keyword: '跟读' }, ['拼读星球']],
])('finds the apps for %j', async (query, titles) => {
  const { body } = await send('queryOnlieApp', { ...EVERYTHING, ...query })
  expect(body.list.map(({ title }) => title)).toEqual(titles)
})

it('sorts course selection by the threads in the circles of its apps', async () => {
  const query = { subject_id: '', class_id: '', filter_list: [], anchor: '', limit: 10 }
  const { body } = await send('appFilter', { ...query, sort_key: 'thread_count', sort_value: -1 })
  const counts: number[] = []
  for (const { id } of body.list) {
    const { body: app } = await send('shopOnlineAppDetail', { app_id: id, is_self_filter: 1 })
    // The page reports diaries apart from the other threads. Their sum gives back the full thread
    // count that the sorting went by.
    counts.push(app.threads_num + app.diary_num)
  }
  // A list of zeros would pass the order check below without proving anything.
  expect(counts[0]).toBeGreaterThan(0)
  expect(counts).toEqual(counts.toSorted((one, other) => other - one))
})

// Both apps are asked for in an order that differs from their ids, so a result sorted by id would
// fail.
it('fills in the course elements of the asked subject only, in the order of the asked apps', async () => {
  const { body } = await send('cmdGetAppCourseElements', { app_id_array: ['a6', 'a2'], subject_id: '105' })
  const filled = body.list.map(({ app_id, subject_ele_list }) => [
    app_id,
    ...subject_ele_list.filter(({ list }) => list.length).map(({ subject_name }) => subject_name),
  ])
  expect(filled).toEqual([
    ['a6', '美术'],
    ['a2', '美术'],
  ])
})

// The parent's history starts with 15 ids, a2 in third place. Opening its page with
// `is_self_filter` 0 must move it to the front and leave the length at 15.
it('puts an app whose page was opened first among the viewed ones, once', async () => {
  await send('shopOnlineAppDetail', { app_id: 'a2', is_self_filter: 0 }, await signIn(PARENT))
  const ids = viewedApps('10001').map(({ id }) => id)
  expect([ids[0], ids.length]).toEqual(['a2', 15])
})
