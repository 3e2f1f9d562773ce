/*
 * Drives the filter panel against a fake server, from opening it with two confirmed picks to the
 * count that follows each change. The second pick, a textbook, depends on the first, a subject, so
 * the cases can watch picks vanish, survive or be recounted. `answer` swaps the server's replies
 * midway, and `sent` shows which requests went out.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { effectScope, nextTick } from 'vue'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { type FilterGroup, groupsFrom } from './groups'
import { toggled } from './picks'
import type { FilterContent, FilterType } from './records'
import { useFilterPanel } from './useFilterPanel'

const maths = { id: 'maths', name: '数学' }
const subjects: FilterGroup = { id: '1', name: '学科', select_mode: 1, choices: [maths] }

const anySubject = { filter_type_id: '1', filter_content_id: '0' }
const list: (FilterType | FilterContent)[] = [
  { _id: 'books', type: 1, name: '教材版本', select_mode: 1, precondition_list: [anySubject] },
  { _id: 'north', type: 2, name: '北方版', filter_type_id: 'books' },
]
const books = groupsFrom(list)[0]!
/**
 * Holds maths and then the northern edition, which is offered only while some subject is picked.
 */
const confirmed = toggled(toggled([], subjects, maths), books, books.choices[0]!)

/**
 * Given answers replace the defaults of the same name. The effect scope stands in for a component,
 * so the panel's watchers stop when the test ends.
 */
function openPanel(answers?: Answers) {
  const server = fakeServer({ filterFilter: { list }, appFilterCount: { count: 7 }, ...answers })
  const scope = effectScope()
  onTestFinished(() => scope.stop())
  const panel = scope.run(() => useFilterPanel(() => [subjects]))!
  panel.open(confirmed)
  return { ...server, ...panel, names: () => panel.picks.value.map(({ name }) => name) }
}

it('asks once for the count after a tap that hides a group and drops its pick', async () => {
  const { toggle, groups, names, count, sent, answer } = openPanel()
  await vi.waitFor(() => expect(count.value).toBe(7))
  expect(groups.value).toHaveLength(2)

  // Tapping maths again removes it, which takes the books group and its pick along in the same
  // assignment. Hence one request, while the old 7 stays until 30 arrives.
  answer({ appFilterCount: { count: 30 } })
  toggle(subjects, maths)
  expect([names(), groups.value.length, count.value]).toEqual([[], 1, 7])
  await vi.waitFor(() => expect(count.value).toBe(30))
  expect(sent('appFilterCount').slice(1)).toEqual([{ subject_id: '', class_id: '', filter_list: [] }])
})

// A former count of 0 makes the panel restart the count instead of refreshing it, so it shows as
// loading.
it("doesn't say that nothing matches before it has counted", async () => {
  const { clear, count, answer } = openPanel({ appFilterCount: { count: 0 } })
  await vi.waitFor(() => expect(count.value).toBe(0))
  answer({ appFilterCount: { count: 30 } })
  clear()
  await nextTick()
  expect(count.state).toBe('loading')
  await vi.waitFor(() => expect(count.value).toBe(30))
})

it('keeps a pick through a tap that comes before its group', async () => {
  const late = pending<{ list: typeof list }>()
  const { toggle, names, serverGroups } = openPanel({ filterFilter: late.answer })
  // English replaces maths and the next tap brings maths back. Checking the picks against the
  // fixed groups alone would have dropped the edition at the first tap.
  toggle(subjects, { id: 'english', name: '英语' })
  toggle(subjects, maths)
  late.resolve({ list })
  await vi.waitFor(() => expect(serverGroups.state).toBe('ready'))
  expect(names()).toEqual(['数学', '北方版'])
})

it('removes a pick whose group failed to load', async () => {
  const { remove, picks, names, serverGroups } = openPanel({ filterFilter: offline })
  await vi.waitFor(() => expect(serverGroups.state).toBe('failed'))
  // `remove` compares by identity, so it needs the very object that `picks` holds.
  remove(picks.value[1]!)
  expect(names()).toEqual(['数学'])
})

// The retry leaves the picks as they are, so their watcher stays silent; the arrival of the groups
// has to start the failed count again.
it('counts again when the groups come on a retry', async () => {
  const { serverGroups, count, sent, answer } = openPanel({ filterFilter: offline, appFilterCount: offline })
  await vi.waitFor(() => expect(sent('appFilterCount')).toHaveLength(1))
  answer({ filterFilter: { list }, appFilterCount: { count: 7 } })
  await serverGroups.refresh()
  await vi.waitFor(() => expect(count.value).toBe(7))
})

it('drops a pick that the server has withdrawn', async () => {
  // The group still comes but without choices, so it isn't offered and its pick goes.
  const { names } = openPanel({ filterFilter: { list: list.slice(0, 1) } })
  await vi.waitFor(() => expect(names()).toEqual(['数学']))
})

it.each([refusal(1), offline])('a count that fails is none at all, and can be tried again', async (appFilterCount) => {
  const { clear, count, answer } = openPanel()
  await vi.waitFor(() => expect(count.value).toBe(7))
  answer({ appFilterCount })
  clear()
  await vi.waitFor(() => expect([count.state, count.value]).toEqual(['failed', undefined]))
  answer({ appFilterCount: { count: 30 } })
  await count.refresh()
  expect(count.value).toBe(30)
})
