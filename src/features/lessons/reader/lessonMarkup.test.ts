/*
 * Checks the markup made from lesson texts: how links fill placeholders, how pictures and centred
 * items are drawn, and which address each link gets. Every case goes through `getLinkText` with a
 * real file loader on a fake server, and the result is parsed as HTML. Addresses are read back
 * with `readLessonQuery`, so writing and reading a query are checked against each other.
 */
import { expect, test } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { shown } from '@/kit/overlays/shown'
import { parseAddress } from '@/kit/pages/address'
import { fakeServer, refusal } from '@/testing/fakeServer'
import '@/testing/appPages'
import { lessonFiles } from '../lessonFiles'
import type { LinkDescriptor, TextItem } from '../records'
import { getLinkText } from './lessonMarkup'
import { readLessonQuery } from './lessonQuery'

const lesson = (id: number, title: string) => ({ id, type: 2, title, index: id })
/**
 * `eating` stands before `eat` so that a match on part of a name would pick the wrong course.
 * `fam_shengao` has no course row, which leaves the course name empty. The item of type 3 in `a`
 * must not count as a lesson.
 */
const files = {
  'fam_json/eat.json': () => ({ id: 7, content: [lesson(1, '分工'), lesson(2, '挑食&零食')] }),
  'fam_json/fam_shengao.json': () => ({ id: 201, content: [lesson(1, '量身高')] }),
  'study_json/a.json': () => ({ id: 31, content: [{ id: 1, type: 3 }, lesson(2, '计划')] }),
  'study_json/b.json': () => ({ id: 32, content: [lesson(1, '检查')] }),
  'fam_sub.json': () => ({
    data: [
      { Id: 70, Link: 'eating', Name: '别的' },
      { Id: 7, Link: 'eat', Name: '吃饭' },
    ],
  }),
  'study_sub.json': () => ({ data: [{ Id: 3, Link: 'a,b', Name: '作业' }] }),
}

async function draw(...content_list: TextItem[]) {
  // A category full of markup signs shows whether it survives both the encoding in the address and
  // the escaping in the attribute.
  const context = { files: lessonFiles(), query: { id: 1, cateName: '"><b>&习惯' } }
  // The item from `lesson` has type 2, without which `getLinkText` would leave it out.
  const [prepared] = await getLinkText([{ ...lesson(1, ''), content_list }], context)
  const body = document.createElement('div')
  body.innerHTML = prepared?.htmlContent ?? ''
  return body
}

const article = (...par_list: string[]) => ({ type: 'article', par_list })
const url = (...par_list: string[]) => ({ type: 'url', par_list })

async function addressOf(link: LinkDescriptor) {
  // If the link came out as plain text there is no anchor, and an empty address is parsed.
  const body = await draw({ text: '{0}', richtext: [link] })
  return parseAddress(body.querySelector('a')?.getAttribute('href') ?? '')
}

test('links fill their placeholders once, and descriptors of other types take no number', async () => {
  fakeServer()
  const richtext = [article('<甲>', 'f1'), { type: 'video', par_list: [] }, article('乙', 'f2')]
  // The video is skipped, so 乙 is number 1 and nothing is left for `{2}`. The second `{0}` stays
  // as it is, because a link is used up by its first placeholder.
  const body = await draw({ text: '{1}{0}{0}{2}', is_picture: 0, richtext })
  expect(body.textContent).toBe('乙<甲>{0}{2}')
  expect(body.querySelector('p > a')?.getAttribute('href')).toBe('/pages/index/news/news?id=f2')
})

test('a picture path stays a path, and a centred item is never a picture', async () => {
  fakeServer()
  // The quote in the path must not end the `src` attribute. The second item has both flags, and
  // `is_mid` wins: its text is drawn as a centred paragraph.
  const body = await draw({ text: 'http://a/"x.png', is_picture: 1 }, { text: 'b.png', is_picture: 1, is_mid: 1 })
  expect([...body.querySelectorAll('img')].map((one) => one.getAttribute('src'))).toEqual(['http://a/"x.png'])
  expect(body.querySelector('p')?.style.textAlign).toBe('center')
})

test('an answer opens under its question; a deleted one and a wrong file name are plain text', async () => {
  fakeServer(
    { viewAnswer: ({ answer_id }) => (answer_id === 's1' ? { ask_id: 'q9' } : refusal(errorCode.ERR_TARGET_DELETED)) },
    files,
  )
  expect((await addressOf(article('回答', 's1'))).options).toEqual({ questionId: 'q9', answerId: 's1' })

  // The server refuses `s2` as deleted, and `../eat` is not a file that can be read. Without
  // `is_picture` the text gets no paragraph around it.
  const body = await draw({
    text: '{0}和{1}',
    richtext: [article('回答', 's2'), url('1', '课', '7', '../eat', '分工')],
  })
  expect(body.innerHTML).toBe('回答和课')
  // A link without a target must not bring up a message, since the reader has not asked for
  // anything yet.
  expect(shown).toEqual([])
})

// Family links keep the index from the file, so 挑食&零食 has 2. The study link names only `b` but
// opens `a,b`, where 检查 follows 计划 and has index 1. An unknown title gives an empty index, and a
// link without a unit an empty `unitId`.
test.each([
  [
    url('1', '', '7', 'eat', '挑食&零食'),
    'contentDetails',
    { id: 7, unitId: '7', index: '2', title: '挑食&零食', wholeTitle: '吃饭' },
  ],
  [url('1', '', 'eat', '分工'), 'contentDetails', { id: 7, unitId: '', index: '1', link: 'eat' }],
  [url('1', '', '7', 'eat', '没有这课'), 'contentDetails', { index: '' }],
  [url('1', '', '201', 'fam_shengao', '量身高'), 'heightDetail', { id: 201, wholeTitle: '' }],
  [url('2', '', '3', 'b', '检查'), 'contentDetails', { from: 'study_coach', id: 3, link: 'a,b', index: '1' }],
])('the lesson link %j opens %s', async (link, page, query) => {
  fakeServer({}, files)
  const { route, options } = await addressOf(link)
  // The parsed route has no leading slash, unlike the addresses in the markup.
  expect(route).toBe(`packageTools/family_education/contentDetails/${page}`)
  expect(readLessonQuery(options)).toMatchObject({ ...query, type: 2, isFromLesson: true, cateName: '"><b>&习惯' })
})
