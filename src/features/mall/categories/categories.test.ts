/*
 * Drives useCategories on a test page with a fake server, from the opening choice through a failed
 * load to the retry. Tile titles tell which category they belong to.
 */
import { expect, it } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useCategories } from './useCategories'

const primaries = [
  { id: 11, title: '图书' },
  { id: 12, title: '文具' },
]
const serve = () =>
  fakeServer({
    getSubjectList: { list: [{ id: 1, name: '语文', icon: 'a.png' }] },
    // Parent 0 yields the primaries; another parent yields one tile named after it, such as "12的".
    shopCateogryQuery: ({ parent_id }) => ({
      categories: parent_id ? [{ id: 1, title: `${parent_id}的` }] : primaries,
    }),
  })

function openCategories(firstId?: string) {
  const categories = useOnPage(() => useCategories(firstId))
  return { ...categories, titles: () => categories.tiles.value?.map(({ title }) => title) }
}

// The unknown id 99 falls back to the first category, the built-in one with the subjects.
it.each([
  [undefined, '语文'],
  ['12', '12的'],
  ['99', '语文'],
])('opened for %s it shows the tile %s', async (id, title) => {
  serve()
  await expect.poll(openCategories(id).titles).toEqual([title])
})

it('shows no tiles of another category after a failure, and asks again at a second tap only then', async () => {
  const { answer, arrived } = serve()
  const { choose, tiles, titles } = openCategories()
  await expect.poll(titles).toEqual(['语文'])

  answer({ shopCateogryQuery: refusal(1) })
  choose(11)
  await expect.poll(() => tiles.state).toBe('failed')
  expect(titles()).toBeUndefined()

  answer({ shopCateogryQuery: { categories: [{ id: 1, title: '绘本' }] } })
  // The category is already chosen, so only the failed state makes this tap ask again.
  choose(11)
  await expect.poll(titles).toEqual(['绘本'])

  arrived.length = 0
  // These tiles have loaded, so this tap sends nothing and only the subjects are requested.
  choose(11)
  choose(0)
  await expect.poll(titles).toEqual(['语文'])
  expect(arrived.map(({ name }) => name)).toEqual(['getSubjectList'])
})
