// A lesson file is a list of typed items; the numbers of the types are the app's.

export interface Course {
  id: number
  name: string
  /** The heading under which it stands */
  group: string
  /** The child's age in years, from the first up to, not including, the second */
  ages: [number, number]
  /** Sex codes, joined by ",": 1 boys, 2 girls, 0 nobody chosen yet */
  forSex?: string
  opening: { question: string; answers: [answer: string, advice: string][] }
  lessons: { title: string; paragraphs: string[] }[]
  test: Question[]
}

export interface Question {
  question: string
  right: string
  wrong: string
  why: string
  /** What a parent who answers wrongly should take home */
  point: string
}

const paragraph = (text: string) => ({ text, is_picture: 0, is_mid: 0, richtext: [] })
const picture = (title: string) => ({ text: `demo/article/${title}.svg`, is_picture: 1, is_mid: 0, richtext: [] })

export const textItem = (id: number, index: number, title: string, paragraphs: string[]) => ({
  id,
  type: 2,
  title,
  index,
  content_list: [...paragraphs.map(paragraph), picture(title)],
})

export function lessonFile({ id, name, opening, lessons, test }: Course) {
  return {
    id,
    content: [
      classroomItem(opening),
      ...lessons.map(({ title, paragraphs }, place) => textItem(place + 2, place + 1, title, paragraphs)),
      testItem(lessons.length + 2, test),
      verdictItem(lessons.length + 3, test.length),
      {
        id: lessons.length + 4,
        type: 11,
        title: '课程介绍',
        index: 1,
        content_list: [paragraph(`${name}：先做个小测试，再读几分钟，马上就能用。`)],
      },
    ],
  }
}

function classroomItem({ question, answers }: Course['opening']) {
  const answers_list = answers.map(([text, desc]) => ({ text, desc }))
  return { id: 1, type: 1, title: '想一想', index: 1, content_list: { text: question, answers_list } }
}

function testItem(id: number, questions: Question[]) {
  const data = questions.map(({ question, right, wrong, why, point }, place) => {
    const options = [
      { text: right, is_right: 1, explain: why },
      { text: wrong, is_right: 0, explain: why },
    ]
    return { text: question, error_text: point, answers_list: place % 2 ? options.reverse() : options }
  })
  return { id, type: 3, title: '小测试', index: 1, content_list: { data } }
}

const VERDICTS = [
  '全部答对，您已经做得很好了！',
  '基本掌握了，再看看下面这一点。',
  '别着急，读一读课程，很快就会有办法。',
]

/** One verdict for every score that the test can give. */
function verdictItem(id: number, questions: number) {
  const verdict = (wrong: number) => ({
    grade: Math.ceil(100 - (wrong * 100) / questions),
    desc: VERDICTS[Math.min(wrong, VERDICTS.length - 1)],
  })
  const content_list = Array.from({ length: questions + 1 }, (_, wrong) => verdict(wrong))
  return { id, type: 10, title: '测试结果', index: 1, content_list }
}
