/*
 * Runs the loaders against a fake server that answers in mixed order, and compares only order and
 * grouping. loadSections() is read as an outline, with one list for each channel and one string
 * for each group. loadMyCircles() and currentGroup() are judged by the ids and the index they
 * return.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { currentGroup, loadMyCircles, loadSections } from './sections'

const subject = (_id: string, subject_set_id: string) => ({ _id, subject_set_id })
const circle = (title: string, dist_id: string, class_type = '') => ({ _id: title, title, dist_id, class_type })

test('sorts the circles under their channels, and under subject sets in the order of the sets', async () => {
  const subjects = [subject('algebra', 'maths'), subject('poems', 'words'), subject('sums', 'maths'), subject('x', '?')]
  // The circle "of no set" drops out although its channel exists: a class_type is looked up among
  // the subjects only, and the set "?" is not listed.
  const server = fakeServer({
    cmdQueryChannel: {
      channel_list: [
        { _id: 'trips', title: '周末' },
        { _id: 'school', title: '学习', class_subject_list: subjects },
        { _id: 'food', title: '吃饭', class_subject_list: [] },
      ],
    },
    cmdGetSubjectSetList: {
      list: [
        { id: 'words', name: '语文' },
        { id: 'maths', name: '数学' },
      ],
    },
    cmdQueryCircle1: {
      circle_list: [
        circle('口算', 'school', 'sums'),
        circle('早餐', 'food'),
        circle('方程', 'school', 'algebra'),
        circle('of no set', 'trips', 'x'),
        circle('of no channel', 'gone'),
        circle('古诗', 'school', 'poems'),
      ],
    },
  })

  const { sections } = (await loadSections())!
  const outline = sections.map(({ groups }) =>
    groups.map(({ title, circles }) => [title, ...circles.map(({ name }) => name)].join(' ')),
  )
  // Groups follow the list of sets, but circles keep the order of the answer, so 口算 stays before
  // 方程.
  expect(outline).toEqual([['周末'], ['语文 古诗', '数学 口算 方程'], ['吃饭 早餐']])
  expect(server.sent('cmdQueryCircle1')).toMatchObject([{ limit: 9999, class_type_list: ['trips', 'food'] }])
})

test("the user's circles come in her own order, under the ids of the circles", async () => {
  const circle_list = [3, 1, 2].map((index) => ({ _id: 'entry', circle_id: `c${index}`, index }))
  fakeServer({ cmdQueryMyCircle: { circle_list } })
  expect((await loadMyCircles())?.map(({ id }) => id)).toEqual(['c1', 'c2', 'c3'])
})

// A group must begin less than 10 px below the top, but for the last one exactly 10 is enough.
// With none reached, the index -1 becomes 0.
test.each([
  [[30, 200, 400], 0],
  [[-190, 10, 210], 0],
  [[-191, 9, 209], 1],
  [[-389, -189, 11], 1],
  [[-390, -190, 10], 2],
])('of groups that begin at %j the current one is %i', (tops, current) => {
  expect(currentGroup(tops)).toBe(current)
})
