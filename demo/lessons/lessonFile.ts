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
  /** Columns of its row that differ from the usual */
  columns?: { Image?: '/'; Enable?: 0 }
  opening: { question: string; answers: [answer: string, advice: string][] }
  lessons: { title: string; paragraphs: Paragraph[] }[]
  /** More lessons, in a file of their own; only a study course may have one. */
  secondFile?: Course['lessons']
  test?: Question[]
  secondTest?: Question[]
}

export interface Question {
  question: string
  right: string
  wrong: string
  why: string
  /** What a parent who answers wrongly should take home */
  point: string
}

interface Link {
  type: 'article' | 'url'
  par_list: string[]
}

/** Its links fill the placeholders {0}, {1} … */
type Paragraph = string | { text: string; links?: Link[]; isCentred?: boolean }

export const threadLink = (text: string, id: string): Link => ({ type: 'article', par_list: [text, id] })

const lessonLink =
  (kind: string) =>
  (courseId: number, title: string, file = `course_${courseId}`): Link => ({
    type: 'url',
    par_list: [kind, title, String(courseId), file, title],
  })
export const familyLink = lessonLink('1')
export const studyLink = lessonLink('2')

function paragraph(content: Paragraph) {
  const { text, links = [], isCentred = false } = typeof content === 'string' ? { text: content } : content
  return { text, is_picture: 0, is_mid: Number(isCentred), richtext: links }
}

const picture = (title: string) => ({ text: `demo/article/${title}.svg`, is_picture: 1, is_mid: 0, richtext: [] })

export const textItem = (title: string, [first = '', ...others]: Paragraph[]) => ({
  type: 2,
  title,
  content_list: [paragraph(first), picture(title), ...others.map(paragraph)],
})

/** Numbers the items: all of them by `id`, and those of one type by `index`. */
export const fileOf = <Item extends { type: number }>(id: number, items: Item[]) => ({
  id,
  content: items.map((item, place) => ({
    ...item,
    id: place + 1,
    index: items.slice(0, place + 1).filter(({ type }) => type === item.type).length,
  })),
})

/** The files of a course, by their names */
export function lessonFiles(course: Course): Record<string, object> {
  const { id, name, opening, lessons, test, secondTest, secondFile } = course
  const texts = (list: Course['lessons']) => list.map(({ title, paragraphs }) => textItem(title, paragraphs))
  const items = [
    classroomItem(opening),
    ...texts(lessons),
    ...(test ? [testItem('小测试', test)] : []),
    ...(secondTest ? [testItem('再练一练', secondTest)] : []),
    ...(test ? [verdictItem((secondTest ?? test).length)] : []),
    { type: 11, title: '课程介绍', content_list: [paragraph(`${name}：先做个小测试，再读几分钟，马上就能用。`)] },
  ]
  return {
    [`course_${id}`]: fileOf(id, items),
    ...(secondFile && { [`course_${id}_2`]: fileOf(id * 10 + 2, texts(secondFile)) }),
  }
}

function classroomItem({ question, answers }: Course['opening']) {
  const answers_list = answers.map(([text, desc]) => ({ text, desc }))
  return { type: 1, title: '想一想', content_list: { text: question, answers_list } }
}

function testItem(title: string, questions: Question[]) {
  const data = questions.map(({ question, right, wrong, why, point }, place) => {
    const options = [
      { text: right, is_right: 1, explain: why },
      { text: wrong, is_right: 0, explain: why },
    ]
    return { text: question, error_text: point, answers_list: place % 2 ? options.reverse() : options }
  })
  return { type: 3, title, content_list: { data } }
}

const VERDICTS = ['全部答对，您已经做得很好了！', '基本掌握了，只差一点点。', '别着急，读一读课程，很快就会有办法。']

/** One verdict for every score that the test can give. */
function verdictItem(questions: number) {
  const verdict = (wrong: number) => ({
    grade: Math.ceil(100 - (wrong * 100) / questions),
    desc: VERDICTS[Math.min(wrong, VERDICTS.length - 1)],
  })
  const content_list = Array.from({ length: questions + 1 }, (_, wrong) => verdict(wrong))
  return { type: 10, title: '测试结果', content_list }
}
