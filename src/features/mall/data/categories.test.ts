/*
 * Checks how category queries behave when the server answers, refuses or is out of reach. The last
 * answers live in a map of the module, keyed by parent, so they outlast a single test here;
 * parents must differ where a test expects no earlier answer.
 */
import { expect, it } from 'vitest'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { queryOther, queryPrimary, querySecondary } from './categories'

const childOf = ({ parent_id }: { parent_id: number }) => ({ categories: [{ id: parent_id + 1 }] })

it('falls back on the last primary categories, whatever a caller did to its list', async () => {
  fakeServer({ shopCateogryQuery: childOf })
  const first = await queryPrimary()
  // Changes the returned array; the fallback below would show id -1 if the remembered list were
  // handed out itself.
  first?.unshift({ id: -1, title: '推荐' })

  fakeServer({ shopCateogryQuery: offline })
  expect(await queryPrimary()).toEqual([{ id: 1 }])
})

it("marks secondary categories with their parent, and never answers with another parent's", async () => {
  fakeServer({ shopCateogryQuery: (data) => (data.parent_id === 12 ? childOf(data) : refusal(1)) })
  expect(await querySecondary('12')).toEqual([{ id: 13, parentId: 12 }])
  expect(await querySecondary(20)).toBeUndefined()
  // A text without a leading number gives an empty list before any request is made.
  expect(await querySecondary('abc')).toEqual([])
})

it.each([
  [[{ value: '30' }], [{ id: 31 }]],
  [[], []],
])('finds the lesson categories under the parent that the configuration names: %j', async (list, categories) => {
  fakeServer({ cmdGetShopConfig: { list }, shopCateogryQuery: childOf })
  expect(await queryOther()).toEqual(categories)
})
