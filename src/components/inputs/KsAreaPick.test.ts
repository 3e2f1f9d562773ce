import { beforeEach, expect, it, vi } from 'vitest'
import { type Area, getAreaData } from '@/core/areas/areaData'
import { showOnPage } from '@/testing/onPage'
import KsAreaPick from './KsAreaPick.vue'

vi.mock('vant/es/picker/style/index', () => ({}))
vi.mock('@/core/areas/areaData', () => ({ getAreaData: vi.fn() }))

const region = (label: string, value: string | number) => ({ label, value })
const place = (name: string, id: string | number) => ({ name, id })
const NOWHERE = place('', '')
const provinces = [region('全国', '0'), region('上海市', '31'), region('浙江省', '33')]
const cities = [[], [region('市辖区', '3101')], [region('杭州市', '3301'), region('宁波市', '3302')]]

const isRolling = vi.fn(() => false)
Element.prototype.getAnimations = () => (isRolling() ? [{} as Animation] : [])

async function open(area: Partial<Area>) {
  const events: unknown[] = []
  const page = showOnPage(KsAreaPick, {
    area,
    onChange: (choice: Area) => events.push(choice),
    onClose: () => events.push('close'),
  })
  await vi.advanceTimersByTimeAsync(0)
  const rows = () => [...document.querySelectorAll<HTMLElement>('.van-picker-column__item')]
  return {
    events,
    rows: () => rows().map((row) => row.textContent),
    async turnTo(name: string) {
      rows()
        .find((row) => row.textContent === name)!
        .click()
      await vi.advanceTimersByTimeAsync(0)
    },
    async tap(button: string) {
      page.tap(button)
      await vi.advanceTimersByTimeAsync(199)
      expect(events).toEqual([])
      await vi.advanceTimersByTimeAsync(1)
    },
  }
}

beforeEach(() => {
  vi.useFakeTimers()
  document.body.innerHTML = ''
  vi.mocked(getAreaData).mockResolvedValue([provinces, cities])
})

it.each([
  ['the area chosen so far', { province: place('浙江省', '33'), city: place('宁波市', '3302') }, undefined],
  [
    'the first when the id is of another type',
    { province: place('浙江省', 33), city: NOWHERE },
    { province: place('全国', '0'), city: NOWHERE },
  ],
  ['the first without one', {}, { province: place('全国', '0'), city: NOWHERE }],
])('starts with %s', async (_, area, chosen) => {
  const { events, tap } = await open(area)
  await tap('确定')
  expect(events).toEqual([chosen ?? area, 'close'])
})

it('offers a province as a whole once, where it has several cities', async () => {
  const { events, rows, turnTo, tap } = await open({ province: place('浙江省', '33'), city: place('宁波市', '3302') })
  const names = provinces.map(({ label }) => label)
  await turnTo('上海市')
  expect(rows()).toEqual([...names, '市辖区'])
  await turnTo('浙江省')
  expect(rows()).toEqual([...names, '全部', '杭州市', '宁波市'])
  await tap('确定')
  expect(events).toEqual([{ province: place('浙江省', '33'), city: place('全部', 0) }, 'close'])
})

it('chooses nothing while a wheel rolls, on cancel, or without the regions', async () => {
  const first = await open({})
  isRolling.mockReturnValueOnce(true)
  await first.tap('确定')
  expect(first.events).toEqual([])
  await first.tap('取消')
  expect(first.events).toEqual(['close'])

  vi.mocked(getAreaData).mockResolvedValueOnce([]).mockRejectedValueOnce(new Error('offline'))
  for (const page of [await open({}), await open({})]) {
    await page.tap('确定')
    expect(page.events).toEqual(['close'])
  }
})
