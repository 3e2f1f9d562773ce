import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { ModalOptions } from '@/kit/overlays'

const request = vi.fn()
const showModal = vi.fn<(options: ModalOptions) => void>()
const startPullDown = vi.fn()
vi.mock('@/kit/io/http', () => ({ request }))
vi.mock('@/kit/overlays', () => ({ showModal, isModalOpen: () => false }))
vi.mock('@/kit/pages', () => ({ startPullDown }))
vi.mock('@/core/server/config', () => ({
  spliceDomainUrl: async (key: string, tail: string) => `${key}/${tail}`,
  getAppConfigSync: () => ({ upImageBaseUrl: 'up/' }),
}))

const table = (key: string, data: object[]) => ({ title_info: [{ col_name: key, col_type: 'vindex' }], data })

const files: Record<string, unknown> = {
  'downloadBaseUrl/json/parameter.json': table('Id', [{ Id: 1015, Value: 6 }]),
  'downloadBaseUrl/json/image.json': table('Name', [{ Name: 'logo', Route: 'image/logo.png' }]),
  'downloadBaseUrl/json/texts.json': table('Lang', [
    { Lang: 'twice', Texts: '{1}和{1}' },
    { Lang: 'ends', Texts: '{1}到{2}' },
    { Lang: 'password', Texts: '至少{1}位' },
  ]),
  'contentBaseUrl/json/fam_sub.json': table('Id', [{ Id: 3 }]),
  'contentBaseUrl/fam_json/lesson.json': { title: '第一课' },
}

let dataMgr: typeof import('./dataMgr')

beforeEach(async () => {
  vi.useFakeTimers()
  vi.resetModules()
  vi.clearAllMocks()
  request.mockImplementation(async ({ url }) => ({ statusCode: url in files ? 200 : 404, data: files[url] ?? '404' }))
  dataMgr = await import('./dataMgr')
})
afterEach(() => vi.useRealTimers())

describe('tables', () => {
  it('are fetched once, also when two callers wait', async () => {
    const [first, second] = await Promise.all([dataMgr.getDataTable('fam_sub'), dataMgr.getDataTable('fam_sub')])
    expect(first).toBe(second)
    expect(first.getRowByKey('3')).toEqual({ Id: 3 })
    expect(request).toHaveBeenCalledTimes(1)
  })

  it('answer null for a name that is no table, and fetch nothing', async () => {
    expect(await dataMgr.getDataTable('constructor')).toBeNull()
    expect(request).not.toHaveBeenCalled()
  })

  it.each([
    ['no connection', () => Promise.reject({ errMsg: 'offline' })],
    ['an error page', async () => ({ statusCode: 404, data: table('Id', []) })],
    ['a page in place of the table', async () => ({ statusCode: 200, data: '<html>' })],
  ])('ask the user after three failures, and go on 3 s later (%s)', async (_, fail) => {
    request.mockImplementationOnce(fail).mockImplementationOnce(fail).mockImplementationOnce(fail)
    const waiting = dataMgr.getDataTable('fam_sub')
    await vi.advanceTimersByTimeAsync(2999)
    expect(request).toHaveBeenCalledTimes(3)
    expect(showModal).toHaveBeenCalledTimes(1)
    await vi.advanceTimersByTimeAsync(1)
    expect((await waiting).getKeyList()).toEqual([3])
  })

  it('try again at once when the user asks for it, and refresh the page', async () => {
    request.mockRejectedValueOnce({}).mockRejectedValueOnce({}).mockRejectedValueOnce({})
    const waiting = dataMgr.getDataTable('fam_sub')
    await vi.advanceTimersByTimeAsync(0)
    showModal.mock.lastCall?.[0].success?.({ confirm: true, cancel: false })
    await waiting
    expect(startPullDown).toHaveBeenCalledOnce()
  })

  it('share one dialog when several fail', async () => {
    request.mockRejectedValue({})
    dataMgr.getDataTable('fam_sub')
    dataMgr.getDataTable('report')
    await vi.advanceTimersByTimeAsync(0)
    expect(showModal).toHaveBeenCalledTimes(1)
  })
})

it('reads documents afresh, raw or as a table', async () => {
  expect(await dataMgr.getSFamList('lesson', true)).toEqual({ title: '第一课' })
  await dataMgr.getSFamList('lesson', true)
  expect(request).toHaveBeenCalledTimes(2)
  expect((await dataMgr.getStudyCoachTableOrImg('fam_sub')).getKeyList()).toEqual([3])
})

describe('texts', () => {
  it.each([
    ['the first of two placeholders', 'twice', '甲', '甲和{1}'],
    ['a parameter by its number', 'password', [1015], '至少6位'],
    ['a number that is no parameter', 'password', [12], '至少12位'],
    ['a number as text, as it stands', 'password', ['1015'], '至少1015位'],
    ['zero', 'password', 0, '至少0位'],
    ['nothing', 'password', undefined, '至少{1}位'],
    ['marks of replacement patterns', 'password', '$&', '至少$&位'],
    ['a text that is missing', 'unknown', ['甲'], ''],
  ])('fill in %s', async (_, id, args, text) => {
    expect(await dataMgr.getTextById(id, args)).toBe(text)
  })

  it('mark what they fill in', async () => {
    expect(await dataMgr.getTextById('password', '8', true, '<b>', '</b>')).toBe('至少<b>8</b>位')
    expect(await dataMgr.getTextByString('{1}', '8', true)).toContain('color:#FBB11B')
  })

  it('count placeholders from zero for families', async () => {
    expect(await dataMgr.getTextByIdFamily('{0}{1}', ['a', 'b'])).toBe('ab')
  })

  it('fill descriptions at once, with one argument for all if asked', () => {
    expect(dataMgr.getTextByDesc('{1}-{2}', [1015, 2])).toBe('1015-2')
    expect(dataMgr.getTextByDesc('{1}-{2}', ['a', 'b'], true, 1)).toBe('b-b')
  })

  it('come in segments, every placeholder filled', async () => {
    expect(await dataMgr.getTextListById('ends', ['甲', '乙'])).toEqual([
      { text: '', is_arg: false },
      { text: '甲', is_arg: true },
      { text: '到', is_arg: false },
      { text: '乙', is_arg: true },
      { text: '', is_arg: false },
    ])
    const twice = await dataMgr.getTextListById('twice', '甲')
    expect(twice.map(({ text }) => text).join('')).toBe('甲和甲')
  })
})

it('knows the address of a picture by its name', async () => {
  expect(await dataMgr.getImageRoute('logo')).toBe('up/image/logo.png')
  expect(await dataMgr.getImageRoute('unknown')).toBe('')
})
