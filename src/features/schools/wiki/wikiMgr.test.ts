/*
 * Checks how texts get their links to terms and schools, and where a tapped link leads. Small
 * tables served by the fake server take the place of the real ones, and the tests compare link
 * targets rather than whole markup.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { parseMarkup } from '@/components/rich-text/markup/parseMarkup'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import '@/testing/appPages'
import { getSchoolBranchList, getSchoolListByStr } from './schoolNames'
import { explain, followLink, markTexts } from './wikiMgr'

// Only `push` is replaced, so moves are recorded without leaving the page; the rest of the module
// stays real.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

/**
 * Rows are numbered from 1 by their place, which is the number that other tables refer to.
 */
const table = (rows: object[]) => () => ({
  title_info: [{ col_name: 'Id', col_type: 'vindex' }],
  data: rows.map((row, place) => ({ Id: place + 1, ...row })),
})
const school = (Id_School: string, Name_Full: string, Name_Alt_01 = '', Branch = 0, Enable = 1) => ({
  Id_School,
  Name_Full,
  Name_Alt_01,
  Branch,
  Enable,
})
/**
 * Each number is the row of `wiki_text` that explains the word. Two words on row 1 are synonyms,
 * and row 9 does not exist, so its word never becomes a term.
 */
const names = { 派位: 1, 摇号: 1, 学籍: 2, 'A "B"': 2, 没有解释: 9 }
const OWN = { id: 'p1', name: '松果实验小学' }

beforeEach(async () => {
  // 实小 belongs to three rows on purpose, and the names are split at both kinds of comma. The last
  // two rows are passed over: one is not enabled, the other has an id shorter than two characters.
  fakeServer(
    {},
    {
      wiki_index: table(Object.entries(names).map(([Name, Explanation]) => ({ Name, Explanation }))),
      wiki_text: table([{ Title: '电脑派位', Texts: '派位又叫摇号，要有学籍。' }, { Texts: '档案' }]),
      label_school: table([
        school('p1', '松果实验小学', '松果实小,实小', 7),
        school('p2', '青禾里小学', '青禾小学，实小', 7),
        school('p2', '青禾里小学分部', '实小'),
        school('p3', '停办小学', '', 0, 0),
        school('0', '无名小学'),
      ]),
    },
  )
  // Loads the tables without linking anything. `explain` and `followLink` do not wait for them, so
  // they would find no names otherwise.
  await markTexts([], OWN)
})

function linksIn(markup = '') {
  const targets: unknown[] = []
  parseMarkup(markup, { start: ({ tag, attr }) => tag === 'a' && targets.push(attr.href) })
  return targets
}

test.each([
  ['a term once in all texts', ['学籍和学籍', '学籍和派位'], [['学籍'], ['派位']]],
  ['the same term again in the next pass', ['学籍'], [['学籍']]],
  ['a school under the first of its names', ['青禾小学就是青禾里小学。'], [['青禾小学']]],
  ['no name of the school itself', ['松果实验小学又叫松果实小'], [[]]],
  ['nothing from rows that are of no use', ['停办小学、无名小学、没有解释'], [[]]],
  ['a word with quotation marks as it is', ['见 A "B"。'], [['A "B"']]],
])('links %s', async (_, texts, links) => {
  // Links are remembered across the texts of one call and forgotten at its end, so 学籍 is linked
  // once here but again in the next case.
  expect((await markTexts(texts, OWN)).map(linksIn)).toEqual(links)
})

test('keeps line feeds and blanks, and widens the first blank between two links', async () => {
  const [marked] = await markTexts(['学籍 派位 摇号\n完'], OWN)
  expect(marked?.replace(/<\/?[ap][^>]*>/g, '')).toBe(
    '学籍<span style="margin:0 2px"> &nbsp;</span>派位&nbsp;摇号<br&nbsp;/>完',
  )
})

test('an explanation links other terms, but not its own under any name', () => {
  expect(explain('摇号')?.title).toBe('电脑派位')
  // The text also holds 派位 and 摇号, but both share the id of the shown term and are left out.
  expect(linksIn(explain('摇号')?.content)).toEqual(['学籍'])
  expect(explain('青禾小学')).toBeUndefined()
})

test.each([
  ['pages/index/news/news?id=f1', [['/pages/index/news/news?id=f1']]],
  ['青禾小学', [['/packageTools/school-choice/school-detail', { id: 'p2' }]]],
  ['松果实小', []],
  ['/elsewhere.example/?id=f1', []],
  ['https://elsewhere.example/?id=f1', []],
])('a link to %s opens %j', (target, moves) => {
  // Moves recorded by the cases before would otherwise be counted here.
  vi.mocked(push).mockClear()
  followLink(target, OWN)
  expect(vi.mocked(push).mock.calls).toEqual(moves)
})

test('finds the branches of a school and all that a name can mean', () => {
  const ids = (entries: { schoolId: string }[]) => entries.map(({ schoolId }) => schoolId)
  // Both rows carry branch number 7; the row in the next check has 0, which stands for no
  // branches.
  expect(ids(getSchoolBranchList('松果实小'))).toEqual(['p1', 'p2'])
  expect(getSchoolBranchList('青禾里小学分部')).toEqual([])
  // The last row with a name wins the lookup, so p2 comes first; p1 follows, and further rows of
  // p2 are dropped.
  expect(ids(getSchoolListByStr('实小'))).toEqual(['p2', 'p1'])
})
