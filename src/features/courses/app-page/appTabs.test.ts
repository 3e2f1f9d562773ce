/*
 * Checks which tab an app page opens on: the one asked for if the app has it, otherwise its first.
 */
import { expect, it } from 'vitest'
import { openingTab, tabsOf } from './appTabs'

it.each([
  [1, undefined, '课程要素'],
  [1, '2', '详情'],
  [1, '3', '课程要素'],
  [0, undefined, '社区'],
  [0, '0', '社区'],
])('an app with %i subjects, asked for tab %s, opens on %s', (count, asked, name) => {
  const app = { subject_list: [{ id: '102', name: '数学' }].slice(0, count) }
  expect(tabsOf(app).find(({ type }) => type === openingTab(app, asked))?.name).toBe(name)
})
