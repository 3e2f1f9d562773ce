/*
 * Feeds one sample parcel, varied per test, to the two pure functions of the parcel page and
 * compares the steps and the carrier's data that come out.
 */
import { expect, test } from 'vitest'
import type { LogisticsInfo } from '../records'
import { carrierOf, logisticsSteps } from './logisticsSteps'

const list = [
  { time: '03-06 12:00', status: '本人签收' },
  { time: '03-06 08:00', status: '正在派送' },
]
const result = { expName: '', expPhone: '', number: '', logo: '', deliverystatus: '3', list }
/**
 * The month index 2 means March, and the division by 1000 turns milliseconds into the seconds that
 * the record holds.
 */
const parcel: LogisticsInfo = {
  ...{ province: '广东省', city: '深圳市', district: '南山区', address: '桂花路8号', pics: [] },
  status: '0',
  express_time: new Date(2026, 2, 5, 9, 7, 3).getTime() / 1000,
  result,
}

test('the steps run from the address to the shipping, and the newest line tells the state', () => {
  expect(logisticsSteps(parcel)).toEqual([
    { desc: '[收货地址]广东省 深圳市 南山区 桂花路8号' },
    { title: '已签收', state: 3, desc: '本人签收', time: '03-06 12:00' },
    { desc: '正在派送', time: '03-06 08:00' },
    { title: '已发货', desc: '包裹正在等待揽收', time: '2026-3-5 9:7:3' },
  ])
})

// The code 9 has no entry among the titles and falls back to an empty one, while a time of 0 is
// caught before it could be shown as a day in 1970.
test('an unknown state has no title, and an unknown shipping time no text', () => {
  const steps = logisticsSteps({ ...parcel, express_time: 0, result: { ...result, deliverystatus: 9 } })
  expect(steps).toMatchObject([{}, { title: '' }, {}, { time: '' }])
})

test('a parcel that waits has no carrier, with or without its data', () => {
  expect(carrierOf({ ...parcel, status: '1' })).toBeUndefined()
  expect(carrierOf({ ...parcel, status: '1', result: undefined })).toBeUndefined()
})
