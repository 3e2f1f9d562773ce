/*
 * Plays whole runs of the questionnaire on the districts that loadDistricts gives, from the choice
 * of a district to the folder's documents. Expected years are computed from the table's own year
 * of entry, so they move along with it.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { documentsOf, getNewTestFolderInfo } from '../folders'
import type { FolderQuestionState } from '../records'
import { type District, loadDistricts } from '../schoolroll'
import { useQuestionnaire } from './useQuestionnaire'

/**
 * `change` can replace a district's methods before the run starts. Finished runs are collected in
 * `runs`.
 */
async function start(change = (district: District) => district) {
  fakeServer()
  const districts = (await loadDistricts()).map(change)
  const runs: FolderQuestionState[][] = []
  const asked = useQuestionnaire(
    () => districts,
    (run) => runs.push(run),
  )
  function answer(...choices: (string | number)[]) {
    for (const choice of choices) {
      // A choice is given by its text or its place. One that isn't on screen selects undefined,
      // and next() then refuses to move.
      asked.selected.value = asked.shown.value.choices.find(({ text }, place) => [text, place].includes(choice))?.id
      asked.next()
    }
  }
  const year = Number.parseInt(districts[0]!.getAnswer(11)!.Text2, 10)
  return { ...asked, districts, runs, answer, year }
}

test.each([
  ['海淀区', '父母在海淀区的工作情况？'],
  ['平谷区', '您家在平谷区怎样居住？'],
])('in %s a family from elsewhere is asked %s', async (area, heading) => {
  const { answer, shown } = await start()
  answer(area, 0, '其他省市')
  expect(shown.value.heading).toBe(heading)
})

test('ages read as birthdays, and a finished run gives its documents with their years', async () => {
  const { answer, shown, runs, districts, year } = await start()
  answer('海淀区', 0, '海淀区', '祖父母或外祖父母')
  expect(shown.value.choices.map(({ text }) => text)).toEqual([
    `${year - 7}年9月1日-${year - 6}年8月31日`,
    `${year - 7}年9月1日以前`,
    `${year - 6}年8月31日以后`,
  ])
  // This answer ends the run, so finish has filled runs[0]. The documents below come in the order
  // in which the answers call for them, not by id.
  answer(0)
  const documents = documentsOf(districts[0]!, getNewTestFolderInfo(districts, runs[0]!)!)
  expect(documents.map(({ Id }) => Id)).toEqual([1, 2, 3, 5, 4, 11, 51])
  expect(documents.at(-1)).toMatchObject({ Name: `${year}年学龄人口信息采集表`, Time: `${year}年5月31日`, Get2: '' })
})

test('going back shows a step with its choice and forgets the later ones', async () => {
  const { answer, backTo, progress, shown, selected, year } = await start()
  answer('海淀区', 0, '其他省市', '自己经营')
  backTo(2)
  // Two steps are left, the district and the year. The district has no short form here, and the
  // last entry is the restored choice of the question on screen.
  expect(progress.value).toEqual([`${year}年`, '外地户口'])
  backTo(0)
  expect([shown.value.heading, selected.value]).toEqual(['孩子准备入学区域', 3])
})

test('nothing moves without a choice, or towards a question that the table lacks', async () => {
  const { answer, states } = await start((district) => ({
    ...district,
    // next() looks up the following question before it adds a step, so the answer that leads to
    // question 2 leaves the run as it is.
    getQuestion: (id) => (id === 2 ? undefined : district.getQuestion(id)),
  }))
  // The first choice matches nothing, the second adds the district's step, and the third stops at
  // the missing question: one step remains.
  answer('火星区', '海淀区', 0)
  expect(states.value).toEqual([{ id: -1, select: 3, currentId: 1 }])
})
