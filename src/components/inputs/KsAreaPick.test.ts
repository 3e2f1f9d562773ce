/*
 * Drives the area picker by its wheels and buttons and logs what it emits, choices and closings,
 * in one list so that their order is checked too. The regions come from a fake server, and fake
 * timers step over the delay between a tap and its effect.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { Area } from '@/core/areas/areaData'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import KsAreaPick from './KsAreaPick.vue'

// The styles have no part in these checks, so an empty module takes their place.
vi.mock('vant/es/picker/style/index', () => ({}))

const region = (label: string, value: string | number) => ({ label, value })
const place = (name: string, id: string | number) => ({ name, id })
const NOWHERE = place('', '')
const provinces = [region('全国', '0'), region('上海市', '31'), region('浙江省', '33')]
/**
 * Matched to the provinces by index: 全国 has no city, 上海市 one and 浙江省 two, the three cases the
 * picker must tell apart.
 */
const cities = [[], [region('市辖区', '3101')], [region('杭州市', '3301'), region('宁波市', '3302')]]

let server: ReturnType<typeof fakeServer>
const isRolling = vi.fn(() => false)
// Lets a test decide whether a wheel counts as rolling: one running animation means yes, an empty
// list no.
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
    // Nothing may be emitted up to 199 ms after the tap; the last millisecond completes the 200
    // after which the events are due.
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
  // The rows are looked up in the whole document, so wheels left from an earlier test would be
  // counted as well.
  document.body.innerHTML = ''
  const province = provinces.map((one, index) => ({ ...one, city_list: cities[index] }))
  server = fakeServer({ getAreaData: { province } })
})

// This comes first, since the app keeps the regions once it has them.
it.each([refusal(1), offline])('chooses nothing without the regions', async (getAreaData) => {
  server.answer({ getAreaData })
  const { tap, events } = await open({})
  await tap('确定')
  // Confirming still closes the picker, but without a choice before it.
  expect(events).toEqual(['close'])
})

// Ids are compared with their type: the number 33 doesn't find '33', and the wheel falls back to
// 全国. Where no choice is given, the area must come back as it was.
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
  // Rows of both wheels in one list, provinces first. A single city gets no 全部 before it, as it
  // would offer the same area twice.
  expect(rows()).toEqual([...names, '市辖区'])
  await turnTo('浙江省')
  expect(rows()).toEqual([...names, '全部', '杭州市', '宁波市'])
  await tap('确定')
  // The province as a whole has the number 0 as the id of its city, unlike the text ids of real
  // cities.
  expect(events).toEqual([{ province: place('浙江省', '33'), city: place('全部', 0) }, 'close'])
})

it('chooses nothing while a wheel rolls, or on cancel', async () => {
  const first = await open({})
  // Holds for one look at the animations only, so 确定 is ignored while the wheel rolls and the
  // later 取消 finds it at rest.
  isRolling.mockReturnValueOnce(true)
  await first.tap('确定')
  expect(first.events).toEqual([])
  await first.tap('取消')
  expect(first.events).toEqual(['close'])
})
