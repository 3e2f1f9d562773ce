/*
 * Holds the questionnaire as a graph, in which each answer names its documents and the question
 * that follows, and flattens it into table rows with columns for every district. A local household
 * goes through the questions 1, 2, 3 and 13; one from another province goes through 1, 2, 6 and
 * 14, with 5 before 6 where the district asks for work. The year of entry is fixed when the module
 * loads: the current year through August, the next one from September.
 */
import { type District, districts } from '../schools/districts.ts'

// The questionnaire that finds out which documents a family needs. "{1}" stands for the chosen district in questions and
// answers, and for the year of entry in documents.

interface Question {
  /**
   * Answers refer to this number in `next`, and the answer ids are built from it, so changing it
   * affects both.
   */
  id: number
  text: string
  tip?: string
  answers: Answer[]
}

/**
 * An answer without documents gets '0' in the table, and one without a following question gets the
 * jump 0.
 */
interface Answer {
  text: string
  short: string
  documents?: number[]
  /** The question that follows; the run ends without one. */
  next?: number | ((district: District) => number)
}

/**
 * Both questions of age share these answers, and as none has a `next`, the run ends here.
 */
const AGES: Answer[] = [
  { text: '适龄', short: '适龄', documents: [51] },
  { text: '超龄', short: '超龄', documents: [41, 51] },
  { text: '低龄', short: '低龄' },
]
/** School begins in September. */
export const NEXT_ENTRY = new Date().getFullYear() + (new Date().getMonth() < 8 ? 0 : 1)
const TOO_YOUNG = '低龄的孩子请下一年再报名，可以先熟悉流程'

/** The tables know 13 and 14 as the questions of age, and 1 as the question of the year. */
export const questions: Question[] = [
  {
    id: 1,
    text: '孩子哪一年上小学？',
    answers: [NEXT_ENTRY, NEXT_ENTRY + 1].map((year) => ({
      text: `${year}年`,
      short: `${year}年`,
      documents: [1, 2, 3, 5],
      next: 2,
    })),
  },
  {
    id: 2,
    text: '孩子的户口在哪里？',
    tip: '以户口簿上孩子本人那一页为准',
    answers: [
      { text: '{1}', short: '本区户口', next: 3 },
      { text: '北京市其他区', short: '本市户口', next: 4 },
      { text: '其他省市', short: '外地户口', documents: [31], next: ({ asksForWork }) => (asksForWork ? 5 : 6) },
    ],
  },
  {
    id: 3,
    text: '您家在{1}的住房是谁的？',
    answers: [
      { text: '父母或孩子', short: '自有住房', documents: [11], next: 13 },
      { text: '祖父母或外祖父母', short: '祖辈住房', documents: [4, 11], next: 13 },
      { text: '租房', short: '租房', documents: [12], next: 13 },
    ],
  },
  {
    id: 4,
    text: '您家在{1}怎样居住？',
    tip: '需要实际居住，只有房产没有入住不能报名',
    answers: [
      { text: '自有住房', short: '自有住房', documents: [11, 13], next: 13 },
      { text: '租房', short: '租房', documents: [12, 13], next: 13 },
    ],
  },
  {
    id: 5,
    text: '父母在{1}的工作情况？',
    tip: '父母双方都要提供，至少一方在本区',
    answers: [
      { text: '在单位上班', short: '上班', documents: [21], next: 6 },
      { text: '自己经营', short: '经营', documents: [22], next: 6 },
    ],
  },
  {
    id: 6,
    text: '您家在{1}怎样居住？',
    answers: [
      { text: '自有住房', short: '自有住房', documents: [11, 13], next: 14 },
      { text: '租房', short: '租房', documents: [12, 13], next: 14 },
    ],
  },
  { id: 13, text: '孩子的出生日期是？', tip: TOO_YOUNG, answers: AGES },
  { id: 14, text: '孩子的出生日期是？', tip: TOO_YOUNG, answers: AGES },
]

/**
 * The second answer of question 6 gets the id 62. Saved folders hold these ids and recover the
 * question by dropping the last digit, so a question can have nine answers at most, and reordering
 * them changes what a saved id means.
 */
export const answerRows = questions.flatMap((question) =>
  question.answers.map((answer, place) => ({
    Id: question.id * 10 + place + 1,
    Question: question.id,
    Text2: answer.text,
    abbreviate: answer.short,
    ...perDistrict('files', () => answer.documents?.join(',') ?? '0'),
    ...perDistrict('jump', (district) => followerOf(answer, district)),
  })),
)

/**
 * Spreads one value over the districts, with the district's suffix on the column name. Two
 * districts with the same suffix would share a column, and the later one would win.
 */
function perDistrict<Cell>(column: string, cell: (district: District) => Cell): Record<string, Cell> {
  return Object.fromEntries(districts.map((district) => [column + district.suffix, cell(district)]))
}

/**
 * Only the answer about a household in another province decides by district: it leads to 5 or 6.
 */
function followerOf({ next = 0 }: Answer, district: District) {
  return typeof next === 'number' ? next : next(district)
}
