/*
 * Checks the lookups of tables, linked documents, texts and pictures against a fake content server
 * that answers by file path. The `request` mock stands at the end of each route, so its call count
 * shows what was fetched and what came from the cache. The module under test keeps its tables,
 * indexes and retry state in module variables, so each test imports a new copy of it. Fake timers
 * drive the pauses between retries, and the list `shown` tells which dialogs are open.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { startPullDown } from '@/kit/pages'
import { fakeServer, offline } from '@/testing/fakeServer'
import type { TextArguments } from './dataMgr'
import { ParamEnum } from './parameters'
import type { TextId } from './textIds'

// The retry button of the dialog calls startPullDown; a spy in its place records this without a
// real page to refresh.
vi.mock('@/kit/pages', () => ({ startPullDown: vi.fn() }))

const { PASSWORD_MIN_LENGTH } = ParamEnum

/**
 * The key column has the type "vindex", by which the loader picks the column that keys the rows.
 */
const table = (key: string, data: object[]) => ({ title_info: [{ col_name: key, col_type: 'vindex' }], data })

/**
 * The parameter table has a single row, so 1015 reads as 6 and other numbers find nothing. The
 * report table has no rows but still counts as a table, because its `data` is an array.
 */
const files: Record<string, unknown> = {
  'json/parameter.json': table('Id', [{ Id: PASSWORD_MIN_LENGTH, Value: 6 }]),
  'json/image.json': table('Name', [{ Name: 'logo', Route: 'image/logo.png' }]),
  'json/texts.json': table('Lang', [
    { Lang: 'goods_down', Texts: '{1}和{1}' },
    { Lang: 'goods_sold_out', Texts: '{1}到{2}' },
    { Lang: 'password_format', Texts: '至少{1}位' },
  ]),
  'json/fam_sub.json': table('Id', [{ Id: 3 }]),
  'json/report.json': table('Id', []),
  'fam_json/lesson.json': { title: '第一课' },
}

/**
 * The constants say what matters about each text: one placeholder that occurs twice, placeholders
 * at both ends, or a number that comes from a parameter.
 */
const TWICE = 'goods_down'
const ENDS = 'goods_sold_out'
const PASSWORD = 'password_format'

/** Answers in place of the content server, by the file's path. */
const request = vi.fn<(path: string) => unknown>()
/**
 * Reads `shown` when called, since beforeEach assigns a new list for each test.
 */
const dialogs = () => shown.map(({ props }) => props)

let dataMgr: typeof import('./dataMgr')
let shown: typeof import('@/kit/overlays/shown').shown

// The modules must be reset before the imports, or tables and texts from the last test would still
// be cached. `shown` and the config are imported after that too, so that they are the same copies
// that the new dataMgr works with.
beforeEach(async () => {
  vi.resetModules()
  vi.clearAllMocks()
  request.mockImplementation((path) => files[path])
  fakeServer({}, Object.fromEntries(Object.keys(files).map((path) => [`/cdn_edu/1/${path}`, () => request(path)])))
  dataMgr = await import('./dataMgr')
  shown = (await import('@/kit/overlays/shown')).shown
  const { setAppSource } = await import('@/core/server/config')
  setAppSource(0)
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

describe('tables', () => {
  it('are fetched once, also when two callers wait', async () => {
    // The first call stores its promise before it waits for anything, so the second finds it there
    // and sends no request.
    const [first, second] = await Promise.all([dataMgr.getDataTable('fam_sub'), dataMgr.getDataTable('fam_sub')])
    expect(first).toBe(second)
    expect(first.getRowByKey('3')).toEqual({ Id: 3 })
    expect(request).toHaveBeenCalledTimes(1)
  })

  it('answer null for a name that is no table, and fetch nothing', async () => {
    // A plain object would find "constructor" on its prototype; the registry is a Map and finds
    // nothing.
    expect(await dataMgr.getDataTable('constructor')).toBeNull()
    expect(request).not.toHaveBeenCalled()
  })

  it.each([
    ['no connection', offline],
    ['JSON that is no table', () => ({ error: 404 })],
    ['a page in place of the table', () => '<html>'],
  ])('ask the user after three failures, and go on 3 s later (%s)', async (_, fail) => {
    // Three attempts follow each other without a pause; the third failure opens the dialog and
    // starts the pause of 3000 ms. At 2999 ms there are still three requests. One millisecond
    // later the fourth gets the usual answer, and the dialog goes.
    request.mockImplementationOnce(fail).mockImplementationOnce(fail).mockImplementationOnce(fail)
    const waiting = dataMgr.getDataTable('fam_sub')
    await vi.advanceTimersByTimeAsync(2999)
    expect(request).toHaveBeenCalledTimes(3)
    expect(dialogs()).toMatchObject([{ title: '网络偷懒了' }])
    await vi.advanceTimersByTimeAsync(1)
    expect((await waiting).getKeyList()).toEqual([3])
    expect(dialogs()).toEqual([])
  })

  it('try again at once when the user asks for it, and refresh the page', async () => {
    request.mockRejectedValueOnce({}).mockRejectedValueOnce({}).mockRejectedValueOnce({})
    const waiting = dataMgr.getDataTable('fam_sub')
    // Advancing by 0 lets the three failures run through but leaves the pause standing. As the
    // clock doesn't move after that, only the button can end the wait.
    await vi.advanceTimersByTimeAsync(0)
    shown[0]?.close('confirm')
    await waiting
    expect(startPullDown).toHaveBeenCalledOnce()
  })

  it('share one dialog, which goes with the last of them and takes no other along', async () => {
    request.mockImplementation(offline)
    dataMgr.getDataTable('fam_sub')
    dataMgr.getDataTable('report')
    await vi.advanceTimersByTimeAsync(0)
    // After the pause fam_sub arrives, but report fails three more times. The dialog stays as long
    // as one file is overdue.
    request.mockImplementation((path) => (path.includes('report') ? offline() : files[path]))
    await vi.advanceTimersByTimeAsync(3000)
    expect(dialogs()).toMatchObject([{ title: '网络偷懒了' }])

    // Imported here and not at the top, so that the dialog lands in the list of this test's
    // modules. When report arrives, just the retry dialog may close.
    const { showModal } = await import('@/kit/overlays')
    showModal({ title: '发现新版本' })
    request.mockImplementation((path) => files[path])
    await vi.advanceTimersByTimeAsync(3000)
    expect(dialogs()).toMatchObject([{ title: '发现新版本' }])
  })

  it('are not taken from a reply with an error status', async () => {
    await dataMgr.getDataTable('report')
    // The body is a valid table without rows, so only the status rules it out; were it accepted,
    // the key list would be empty.
    const errorPage = { status: 404, headers: [], text: async () => JSON.stringify(table('Id', [])) }
    // `fetch` is read before the stub replaces it, so every call after the first still reaches the
    // fake server.
    vi.stubGlobal('fetch', vi.fn().mockResolvedValueOnce(errorPage).mockImplementation(fetch))
    expect((await dataMgr.getDataTable('fam_sub')).getKeyList()).toEqual([3])
  })
})

describe('documents that links name', () => {
  it('are read afresh', async () => {
    expect(await dataMgr.getSFamList('lesson')).toEqual({ title: '第一课' })
    await dataMgr.getSFamList('lesson')
    expect(request).toHaveBeenCalledTimes(2)
  })

  // Such names don't match the pattern for plain names and give null before a path is built from
  // them.
  it.each(['', '../json/report', 'lesson.json?', 'a b'])('are not asked for under the name "%s"', async (name) => {
    expect(await dataMgr.getSFamList(name)).toBeNull()
    expect(request).not.toHaveBeenCalled()
  })

  it('are given up at once when the server has none', async () => {
    await dataMgr.getDataTable('report')
    // The status decides before the body is looked at, so a body that isn't JSON does no harm.
    // Null counts as an answer and ends the loop.
    vi.stubGlobal('fetch', async () => ({ status: 404, headers: [], text: async () => 'Not Found' }))
    expect(await dataMgr.getSFamList('lesson')).toBeNull()
  })

  it('are retried after other failures until their page closes', async () => {
    request.mockImplementation(offline)
    const page = new AbortController()
    const outcome = dataMgr.getSFamList('lesson', page.signal).catch(() => 'given up')
    await vi.advanceTimersByTimeAsync(3000)
    expect(dialogs()).toMatchObject([{ title: '网络偷懒了' }])
    // Six requests have gone out by now, three at the start and three after the first pause. The
    // signal is looked at when the second pause ends, so no seventh follows.
    page.abort()
    await vi.advanceTimersByTimeAsync(9000)
    expect(await outcome).toBe('given up')
    expect(request).toHaveBeenCalledTimes(6)
    expect(dialogs()).toEqual([])
  })
})

describe('texts', () => {
  // A number is looked up as a parameter, while the text "1015" stays as it is. Each argument
  // fills only the first placeholder with its number, and undefined leaves it standing. The value
  // is inserted by a function, so "$&" has no special meaning.
  it.each<[string, TextId, TextArguments, string]>([
    ['the first of two placeholders', TWICE, '甲', '甲和{1}'],
    ['a parameter by its number', PASSWORD, [PASSWORD_MIN_LENGTH], '至少6位'],
    ['a parameter that the table lacks', PASSWORD, ParamEnum.VIDEO_MAX_SECONDS, '至少7704位'],
    ['a number as text, as it stands', PASSWORD, ['1015'], '至少1015位'],
    ['an empty text', PASSWORD, '', '至少位'],
    ['nothing', PASSWORD, undefined, '至少{1}位'],
    ['marks of replacement patterns', PASSWORD, '$&', '至少$&位'],
    ['a text that is missing', 'common_deleted', ['甲'], ''],
  ])('fill in %s', async (_, id, args, text) => {
    expect(await dataMgr.getTextById(id, args)).toBe(text)
  })

  it('mark what they fill in', async () => {
    expect(await dataMgr.getTextById(PASSWORD, '8', true, '<b>', '</b>')).toBe('至少<b>8</b>位')
    expect(await dataMgr.getTextByString('{1}', '8', true)).toContain('color:#FBB11B')
  })

  it('count placeholders from zero for families', async () => {
    expect(await dataMgr.getTextByIdFamily('{0}{1}', ['a', 'b'])).toBe('ab')
  })

  it('fill descriptions at once, with one argument for all if asked', () => {
    // 1015 stays 1015 here, because this function answers at once and can't wait for the parameter
    // table.
    expect(dataMgr.getTextByDesc('{1}-{2}', [PASSWORD_MIN_LENGTH, '2'])).toBe('1015-2')
    expect(dataMgr.getTextByDesc('{1}-{2}', ['a', 'b'], true, 1)).toBe('b-b')
  })

  it('come in segments, every placeholder filled', async () => {
    // Splitting at a placeholder at the very start or end leaves an empty segment there, which is
    // kept.
    expect(await dataMgr.getTextListById(ENDS, ['甲', '乙'])).toEqual([
      { text: '', is_arg: false },
      { text: '甲', is_arg: true },
      { text: '到', is_arg: false },
      { text: '乙', is_arg: true },
      { text: '', is_arg: false },
    ])
    // Unlike getTextById, which leaves the second "{1}" standing, the segments fill both.
    const twice = await dataMgr.getTextListById(TWICE, '甲')
    expect(twice.map(({ text }) => text).join('')).toBe('甲和甲')
  })
})

it('knows the address of a picture by its name', async () => {
  expect(await dataMgr.getImageRoute('logo')).toBe('http://cdn/image/logo.png')
  expect(await dataMgr.getImageRoute('unknown')).toBe('')
})
