/*
 * Answers four lookups of goods that a thread can link to, by app, id, category or title, and
 * hands out a fixed table of search words. The lookups share linked, which gives the short form
 * together with the app whose goods contain the item.
 */
import { listOf, number, text } from '../../src/kit/check.ts'
import { appById, apps } from '../courses/apps.ts'
import { on } from '../frame/commands.ts'
import { allGoods, type Goods, goodsById, isOnSale } from '../mall/goods.ts'

// Goods to link to a thread

const keywords: Record<string, string[]> = {
  1001: ['台灯', '护眼'],
  1002: ['绘本', '睡前故事'],
  1003: ['书包'],
  1004: ['百科', '蚂蚁'],
  1005: ['水彩笔', '画画'],
  1006: ['拼图', '恐龙'],
  1007: ['水杯', '保温杯'],
  1008: ['零食'],
}

const appOf = (goodsId: string) => apps.find(({ goods }) => goods.includes(goodsId))?.id ?? ''

const linked = (goods: Goods) => ({
  id: goods.id,
  title: goods.title,
  type: goods.type,
  pic: goods.ppt[0] ?? '',
  status: isOnSale(goods) ? 1 : 2,
  parent_app: appOf(goods.id),
})

/**
 * Unknown ids drop out without an error; the order of the ids and repeated ones are kept.
 */
const byIds = (ids: string[]) => ({ list: ids.flatMap((id) => goodsById(id) ?? []).map(linked) })

on('cmdAppOrAppItem', { takes: { appid: text } }, ({ data }) => byIds(appById(data.appid)?.goods ?? []))

on('getShopGoodsListByIds', { takes: { id_list: listOf(text) } }, ({ data }) => byIds(data.id_list))

on('getShopSecondaryGoodsList', { takes: { sub_cat: number } }, ({ data }) => ({
  list: allGoods()
    .filter((goods) => goods.categories.includes(data.sub_cat) && isOnSale(goods))
    .map(linked),
}))

on('getShopKeyWordList', {}, () => ({
  list: Object.entries(keywords).map(([id, key_words]) => ({ id, key_words })),
}))

// Goods off sale are found as well and carry status 2. An empty search_word matches every title.
on('shopSearchRecommendList', { takes: { search_word: text } }, ({ data }) => ({
  list: allGoods()
    .filter(({ title }) => title.includes(data.search_word))
    .map(linked),
}))
