/*
 * Runs the pick functions over a small set of made-up groups. `tapped` sends a string of choice
 * ids one by one through `toggled`, and `idsOf` turns picks back into such a string, so a case
 * reads as taps in and ids out. Choice ids must be unique across the groups, because `tapped`
 * finds the owner by them alone.
 */
import { expect, it } from 'vitest'
import { type Choice, columnsFor, type FilterGroup, groupsFrom } from './groups'
import { appFilterOf, holds, type ScreenCondition, stillOffered, toggled, withoutPick } from './picks'

const needs = (filter_type_id: string, filter_content_id = '0', relation?: number) => ({
  filter_type_id,
  filter_content_id,
  relation,
})

/**
 * Choices share one name, so telling them apart by name instead of id would fail here.
 */
const group = (id: string, select_mode: number, choices: Record<string, Partial<Choice>>): FilterGroup => ({
  id,
  name: id,
  select_mode,
  choices: Object.entries(choices).map(([id, more]) => ({ id, name: 'alike', ...more })),
})

/**
 * The preconditions form a chain: medal needs contest, and contest needs maths. The books group
 * needs any subject at all.
 */
const groups = [
  group('1', 1, { maths: {}, english: {} }),
  group('2', 1, { live: {}, recorded: {} }),
  group('prizes', 1, { medal: { precondition_list: [needs('goals', 'contest')] } }),
  group('goals', 2, { fun: { lower: 2, upper: 4 }, habit: {}, contest: { precondition_list: [needs('1', 'maths')] } }),
  group('lessons', 3, { few: { lower: 1, upper: 3 }, some: { lower: 5, upper: 8 }, many: { lower: 10, upper: 0 } }),
  { ...group('books', 1, { north: {}, south: {} }), precondition_list: [needs('1')] },
]

/** The picks after taps on these choices */
function tapped(ids: string) {
  let picks: ScreenCondition[] = []
  // Splitting "" gives one empty id, which the filter drops; no taps then mean no picks.
  for (const id of ids.split(' ').filter(Boolean)) {
    const owner = groups.find(({ choices }) => choices.some((choice) => choice.id === id))!
    picks = toggled(picks, owner, owner.choices.find((choice) => choice.id === id)!)
  }
  return picks
}

const idsOf = (picks: ScreenCondition[]) => picks.map(({ content_id }) => content_id).join(' ')

it.each([
  ['maths english', 'english'],
  ['maths maths', ''],
  ['habit fun contest fun', 'habit contest'],
  ['fun live maths', 'maths live fun'],
])('taps on "%s" leave "%s"', (taps, left) => {
  expect(idsOf(tapped(taps))).toBe(left)
})

// "maths live" fails because fun is required too, and "maths fun" because neither alternative is
// picked. In "english fun few", few meets the alternative that takes any lesson count.
it.each([
  ['', false],
  ['maths fun', false],
  ['maths live', false],
  ['english fun few', true],
  ['maths habit fun live', true],
])('with "%s" two required preconditions and two alternatives hold: %s', (taps, expected) => {
  const preconditions = [needs('1'), needs('goals', 'fun', 1), needs('2', 'live', 2), needs('lessons', '0', 2)]
  expect(holds(preconditions, tapped(taps))).toBe(expected)
})

// With english, contest goes in the first pass; medal still saw it there and goes only in the
// second.
it.each([
  ['north contest medal maths', 'maths medal contest north'],
  ['north contest medal english', 'english north'],
  ['north contest medal fun', 'fun'],
])('of "%s" the panel still offers "%s"', (taps, left) => {
  expect(idsOf(stillOffered(groups, tapped(taps)))).toBe(left)
})

it("takes with the subject's chip what needs that subject, but not what needs any", () => {
  const picks = tapped('maths contest fun north')
  expect(idsOf(withoutPick(picks, picks[0]!))).toBe('fun north')
})

// The goals group isn't a range mode, so its bounds stay those of its first pick, 2 and 4, and
// habit doesn't lower them to 0.
it('sends subject and course kind apart, and one item for each other group', () => {
  expect(appFilterOf(tapped('maths live fun north habit'))).toEqual({
    subject_id: 'maths',
    class_id: 'live',
    filter_list: [
      { type_id: 'goals', select_mode: 2, content_id: '', content_id_list: ['fun', 'habit'], lower: 2, upper: 4 },
      { type_id: 'books', select_mode: 1, content_id: 'north', content_id_list: [], lower: 0, upper: 0 },
    ],
  })
})

// An upper bound of 0 is open and wins over any number: few (1 to 3) with many (10 and up) gives 1
// to 0.
it.each([
  ['some few', 1, 8],
  ['few many', 1, 0],
  ['many some', 5, 0],
])('merges the ranges "%s" into %i to %i', (taps, lower, upper) => {
  expect(appFilterOf(tapped(taps)).filter_list).toMatchObject([{ lower, upper }])
})

it('leaves out a choice whose group the server did not send', () => {
  const choice = { type: 2, name: '' } as const
  const list = groupsFrom([
    { _id: 'goals', type: 1, name: '', select_mode: 2 },
    { ...choice, _id: 'lost', filter_type_id: 'gone' },
    { ...choice, _id: 'fun', filter_type_id: 'goals' },
  ])
  expect(list).toMatchObject([{ id: 'goals', choices: [{ id: 'fun' }] }])
})

it.each([
  [6, 4],
  [7, 3],
  [8, 2],
])('sets choices of up to %i characters %i to a row', (length, columns) => {
  expect(columnsFor(['短', '长'.repeat(length)].map((name) => ({ id: name, name })))).toBe(columns)
})
