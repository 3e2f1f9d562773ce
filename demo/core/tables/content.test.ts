// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import type { TableName } from '../../../src/core/tables/dataMgr.ts'
import { growthCurves } from '../../children/growth.ts'
import { answerRows, questions } from '../../children/studentStatus.ts'
import type { Region } from '../regions.ts'
import { content } from './content.ts'
import { texts } from './texts.ts'

type Row = Record<string, string | number>

/**
 * Asks the Hono app directly, with no server listening. The path is passed as the message, so a
 * failure names the document that is missing.
 */
async function fetchJson<Body>(path: string): Promise<Body> {
  const reply = await content.request(`/cdn_edu/1/${path}.json`)
  expect(reply.status, path).toBe(200)
  return reply.json() as Promise<Body>
}

async function rowsOf(table: TableName | 'study_sub') {
  const document = await fetchJson<{ title_info: { col_name: string; col_type: string }[]; data: Row[] }>(
    `json/${table}`,
  )
  return { columns: document.title_info, rows: document.data }
}

/**
 * Column lists are written as one string with spaces between the names, so a column name cannot
 * contain a space itself.
 */
const DOCUMENTS = 'Id Name Introduce Pictures Type Time Get1 Get2 Get3 Coordinate Yeardecide Year Year2'
const CURVE = 'Id LineName 出生 6月 1岁 18岁'
const COURSE = 'Id Name Cate Order Age-down Age-up Enable Type Link Image'

/** The columns that the app reads, the key first. */
const COLUMNS: Record<TableName | 'study_sub', string> = {
  parameter: 'Id Value',
  texts: 'Lang Texts',
  image: 'Name Route',
  label_content: 'Id Name_Lang',
  label_area: 'Id Province City District',
  wiki_index: 'Id Name Explanation',
  wiki_text: 'Id Title Texts',
  label_school: 'Id Enable Id_School Name_Full Name_Alt_01 Name_Label Branch',
  files_index: 'Id Cate Enable Path Link Name Introduce',
  schoolroll_Area: 'Id Area Turn_to File',
  schoolroll_Q: 'Id Text1 Tips1',
  schoolroll_A: 'Id Question Text2 abbreviate fileshaidian jumphaidian filespinggu jumppinggu',
  files: DOCUMENTS,
  fileshaidian: DOCUMENTS,
  fileschaoyang: DOCUMENTS,
  filesxicheng: DOCUMENTS,
  filesdongcheng: DOCUMENTS,
  filesfengtai: DOCUMENTS,
  filesshijingshan: DOCUMENTS,
  filesmentougou: DOCUMENTS,
  filestongzhou: DOCUMENTS,
  filesshunyi: DOCUMENTS,
  filesfangshan: DOCUMENTS,
  fileshuairou: DOCUMENTS,
  fileschangping: DOCUMENTS,
  filesdaxing: DOCUMENTS,
  filesmiyun: DOCUMENTS,
  filesyanqing: DOCUMENTS,
  filespinggu: DOCUMENTS,
  state_county: 'Id County',
  tools_junior_rules: 'Id Area Basic Basicdetail Way1 Detail1 Way2 Detail2 Way3 Detail3 Way4 Detail4',
  house_school_rules: 'Id Area Basic Detail1 Rank Detail2 SchoolRoll Detail3',
  report: 'Id Reason',
  no_pass_reason: 'Id Reason',
  about: 'Id Name Detail',
  fam_sub: COURSE,
  study_sub: COURSE,
  fam_boy_shengao: CURVE,
  fam_girl_shengao: CURVE,
  fam_boy_tizhong: CURVE,
  fam_girl_tizhong: CURVE,
  task_finish_type: 'Id Name Type',
  task_template: 'Id Name Type ConditionType IsEable IsDuplicated',
  feed_sub: 'Id',
  beijing_house: 'Id',
  shop_cate: 'Id',
  fam_cate: 'Id',
}

it.each(Object.entries(COLUMNS) as [TableName, string][])(
  'serves %s with the columns that the app reads',
  async (name, read) => {
    const { columns, rows } = await rowsOf(name)
    const [key, ...others] = read.split(' ')
    // The key has to be the first column and the only one checked for the type vindex.
    expect(columns[0]).toEqual({ col_name: key, col_type: 'vindex' })
    // The server may send more columns than the app reads, in any order after the key; a missing
    // one fails.
    expect(columns.map((column) => column.col_name)).toEqual(expect.arrayContaining(others))
    // A repeated key would make the Set smaller than the list of rows.
    expect(new Set(rows.map((row) => row[key!])).size).toBe(rows.length)
    // The head names a column as soon as a single row has it, and JSON drops undefined values, so
    // each row is checked for itself.
    for (const column of read.split(' ')) expect(rows.filter((row) => row[column] === undefined)).toEqual([])
  },
)

it('has a text for every id that the app asks for', () => {
  // Finds ids written as single-quoted literals: the first argument of the getText functions, or
  // the second of alertErrorString, whose first may hold no comma or parenthesis. For
  // alertErrorString(code, 'comment_deleted') it captures comment_deleted. Ids put together at run
  // time are not found.
  const call = /(?:getText(?:ById|ByLang|ListById)\(|alertErrorString\([^,()]+,)\s*'([^']+)'/g
  // The path is relative, so the tests have to run from the root of the project. Test files are
  // left out, since the ids in them need no text.
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!\.test)\.(ts|vue)$/.test(file),
  )
  const asked = sources.flatMap((file) => [...readFileSync(`src/${file}`, 'utf8').matchAll(call)].map(([, id]) => id!))
  // An empty text counts as missing here too.
  expect(asked.filter((id) => !texts[id])).toEqual([])
})

it('tells the same regions in all three forms', async () => {
  const provinces = await fetchJson<Region[]>('city-data/province')
  const cities = await fetchJson<Region[][]>('city-data/city')
  const districts = await fetchJson<Region[][][]>('city-data/area')
  // The districts lie deepest, in lists by province and by city, inside the outer array; three
  // levels of flattening bring all regions into one list.
  const codes = [provinces, cities, districts].flat(3).map(({ value }) => Number(value))
  const named = provinces.flatMap((province, p) =>
    cities[p]!.flatMap((city, c) => districts[p]![c]!.map((district) => [province.label, city.label, district.label])),
  )
  expect(named).toContainEqual(['北京市', '市辖区', '海淀区'])
  // This county's code does not begin with the four digits of the city code 500100, so the row is
  // found only if a municipality's districts are matched by the province's two digits.
  expect(named).toContainEqual(['重庆市', '市辖区', '城口县'])
  expect(named).toContainEqual(['浙江省', '杭州市', '西湖区'])

  const areas = (await rowsOf('label_area')).rows
  const counties = (await rowsOf('state_county')).rows
  // Sorted on both sides, because the codes come level by level while the table has each province
  // followed by its cities and districts.
  expect(areas.map(({ Id }) => Id).toSorted()).toEqual(codes.toSorted())
  expect(counties.map(({ Id }) => Id)).toEqual(areas.map(({ Id }) => Id))
  // Rows of provinces and cities have an empty District and drop out; the rest must match in order
  // as well.
  expect(areas.filter(({ District }) => District).map((row) => [row.Province, row.City, row.District])).toEqual(named)
})

it('leads every run of the student-status questions to its end, with documents that the district knows', async () => {
  for (const { File } of (await rowsOf('schoolroll_Area')).rows) {
    const known = (await rowsOf(File as TableName)).rows.map(({ Id }) => String(Id))
    // Each district has its own pair of columns in the answers: "fileshaidian" for the documents
    // and "jumphaidian" for the next question.
    const jump = `jump${String(File).slice('files'.length)}`
    // Walks every answer depth first. The list before holds only the questions on the current
    // path, so two paths may meet in one question, but a path that returns to its own question
    // fails instead of recursing without end.
    const follow = (question: number, before: number[]) => {
      expect(before, `${File}: a circle`).not.toContain(question)
      const answers = (answerRows as Row[]).filter((row) => row.Question === question)
      expect(answers, `${File}: question ${question}`).not.toEqual([])
      for (const answer of answers) {
        // '0' stands for no documents; anything else is a list of ids with commas, each of which
        // must be in the district's table.
        if (answer[File!] !== '0') expect(known).toEqual(expect.arrayContaining(String(answer[File!]).split(',')))
        // An answer without a jump ends the run.
        if (answer[jump]) follow(Number(answer[jump]), [...before, question])
      }
    }
    follow(questions[0]!.id, [])
  }
})

it('holds every document that a row names', async () => {
  // A Link can name several documents, with commas between them and no extension. An empty one is
  // skipped, as splitting it would give one empty name.
  const links = async (table: TableName | 'study_sub', folder: string) =>
    (await rowsOf(table)).rows.flatMap(({ Link }) =>
      Link
        ? String(Link)
            .split(',')
            .map((name) => `${folder}/${name}`)
        : [],
    )
  const all = [
    ...(await links('fam_sub', 'fam_json')),
    ...(await links('study_sub', 'study_json')),
    ...(await links('files_index', 'xueji_json')),
  ]
  // Fetching already checks for status 200; content.0 also demands that the document is not empty.
  for (const link of all) expect(await fetchJson<{ content: unknown[] }>(link)).toHaveProperty('content.0')
})

it('draws growth curves that rise with the age and never cross', () => {
  for (const rows of Object.values(growthCurves)) {
    // Without Id and LineName only the measurements are left, in the order of the ages.
    const curves = rows.map(({ Id, LineName, ...values }) => Object.values(values) as number[])
    for (const curve of curves) expect(curve).toEqual(curve.toSorted((a, b) => a - b))
    for (const age of curves[0]!.keys()) {
      const values = curves.map((curve) => curve[age]!)
      // The rows have to run from the lowest curve to the highest at each age; equal values pass.
      expect(values).toEqual(values.toSorted((a, b) => a - b))
    }
  }
})

it('draws a picture for every name, and the same one as the small copy', async () => {
  // The names are Chinese, so the path is encoded; encodeURI leaves the slashes that separate the
  // folders.
  const fetchPicture = async (path: string) => {
    const reply = await content.request(encodeURI(path))
    expect(reply.headers.get('Content-Type'), path).toBe('image/svg+xml')
    return reply.text()
  }
  for (const { Route } of (await rowsOf('image')).rows) await fetchPicture(`/${Route}`)
  await fetchPicture('/cdn_edu/1/image/portrait_default.png')
  const lamp = await fetchPicture('/demo/goods/护眼台灯-1.svg')
  expect(await fetchPicture('/demo/goods/护眼台灯-1_icon.svg')).toBe(lamp)
  // The closing tag has the look-alike ∕, because a real slash would split the path and cut the
  // file name short.
  expect(await fetchPicture('/demo/banner/<script>alert(1)<∕script>.svg')).not.toContain('<script')
  expect((await content.request('/thread_pic/lost.png')).status).toBe(404)
})
