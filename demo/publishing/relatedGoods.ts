import { listOf, text } from '../../src/kit/check.ts'
import { goodsOfApps } from '../courses/apps.ts'
import { on } from '../frame/commands.ts'
import { goods } from '../mall/goods.ts'

// Goods to link to a thread

const OFF_SHELF = '1006'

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

const appOf = (goodsId: string) => Object.keys(goodsOfApps).find((app) => goodsOfApps[app]!.includes(goodsId)) ?? ''

const all = goods.map(({ id, title, ppt, type }) => ({
  id,
  title,
  type,
  pic: ppt[0] ?? '',
  status: id === OFF_SHELF ? 2 : 1,
  parent_app: appOf(id),
}))

const byIds = (ids: string[]) => ({ list: ids.flatMap((id) => all.find((entry) => entry.id === id) ?? []) })

on('cmdAppOrAppItem', { takes: { appid: text } }, ({ data }) => byIds(goodsOfApps[data.appid] ?? []))

on('getShopGoodsListByIds', { takes: { id_list: listOf(text) } }, ({ data }) => byIds(data.id_list))

on('getShopKeyWordList', {}, () => ({
  list: Object.entries(keywords).map(([id, key_words]) => ({ id, key_words })),
}))

on('shopSearchRecommendList', { takes: { search_word: text } }, ({ data }) => ({
  list: all.filter(({ title }) => title.includes(data.search_word)),
}))
