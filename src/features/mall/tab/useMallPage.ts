import { getCdnImageFullUrl } from '@/core/server/pictures'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { loadTiles, type Tile } from '../categories/categories'
import { listedPage, newSearchGoodsList } from '../data/goods'
import { eSearchType, shopMainType } from '../enums'
import { defaultSort } from '../list/sorts'
import type { ShopCategory } from '../records'

const MOST_TILES = 7
export const MORE_TILE = -1

export type MallPage = ReturnType<typeof useMallPage>

/** What one tab of the mall has loaded, and keeps while the user looks at others. Nothing loads before `open`. */
export function useMallPage({ id, title }: ShopCategory) {
  const isFirst = id === shopMainType[0].id
  let isOpened = false
  let lastAnchor = ''

  async function loadRecommended(anchor: string) {
    const search_type = eSearchType.recommended
    const search = { key_words: '', search_type, category: id, ...defaultSort(search_type) }
    const page = await listedPage((anchor) => newSearchGoodsList({ ...search, anchor }), anchor)
    if (!page) return
    lastAnchor = page.anchor
    return { items: page.item_list, anchor: page.anchor }
  }

  const goods = usePagedList({ load: loadRecommended, forEverybody: true, auto: false })
  const tiles = useRecord(async () => fitTiles(await loadTiles(id)), { auto: false })

  /** Loads what has never been asked for, or has failed. */
  function open() {
    if (!isFirst && (!isOpened || tiles.state === 'failed')) void tiles.refresh()
    if (!isOpened) void goods.refresh()
    else if (goods.state === 'failed') void goods.more()
    isOpened = true
  }

  /** The tab lives as long as the app, so goods may have joined a list that had ended. */
  async function askPastEnd() {
    if (goods.state !== 'ended') return
    goods.items.push(...((await loadRecommended(lastAnchor))?.items ?? []))
  }

  return { id, title, isFirst, tiles, goods, open, askPastEnd: oneAtATime(askPastEnd, { isQuiet: true }) }
}

/** Two rows of four: the last place leads to the tiles that have none. */
async function fitTiles(tiles?: Tile[]) {
  if (!tiles || tiles.length <= MOST_TILES) return tiles
  const more = { id: MORE_TILE, title: '更多', pic: await getCdnImageFullUrl('/shop/more_type.png') }
  return [...tiles.slice(0, MOST_TILES), more]
}
