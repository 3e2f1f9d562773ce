import { expect, test, vi } from 'vitest'
import { sendRequest } from '@/core/server/client'
import { getAreaData } from './areaData'

vi.mock('@/core/server/client', () => ({
  command: {},
  sendRequest: vi.fn(),
  checkRsp: (reply: { retcode: number }) => reply.retcode === 0,
}))

const answer = (data: object) => vi.mocked(sendRequest).mockResolvedValueOnce({ data } as never)

test('regions are asked for until they came', async () => {
  const cities = [{ label: '杭州市', value: 2 }]
  const province = [{ label: '浙江省', value: 1, city_list: cities }]
  answer({ retcode: 1 })
  answer({ retcode: 0, body: { province } })
  expect(await getAreaData()).toEqual([])
  expect(await getAreaData()).toEqual([province, [cities]])
  expect(await getAreaData()).toEqual([province, [cities]])
  expect(sendRequest).toHaveBeenCalledTimes(2)
})
