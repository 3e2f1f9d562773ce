/*
 * Feeds the search box: the hot words shown for a type of search, and suggestions for what the
 * user has typed. Suggestions are drawn from the same hot words and from the titles of goods,
 * apps, circles and threads.
 */
import { HotSearchType } from '../../src/components/bars/search-entry/hotSearchType.ts'
import { NO_HOT_WORDS } from '../../src/features/search/enums.ts'
import { number, text } from '../../src/kit/check.ts'
import { circles } from '../circles/circles.ts'
import { listedApps } from '../courses/apps.ts'
import { on } from '../frame/commands.ts'
import { allGoods, isOnSale } from '../mall/goods.ts'
import { threadsFor } from '../reading/threads.ts'
import { holds } from './results.ts'

const GENERAL_WORDS = ['幼升小', '博物馆', '睡前故事', '身高曲线', '书包']

/**
 * A type without a list here, such as the home page, falls back to the general words.
 */
const HOT_WORDS: Record<number, string[]> = {
  [HotSearchType.market]: ['护眼台灯', '绘本', '保温水杯', '水彩笔'],
  [HotSearchType.app]: ['数学思维', '自然拼读', '识字', '编程'],
  [HotSearchType.forum]: ['作业', '二胎', '露营', '早餐'],
}

on('searchHotList', { takes: { type: number } }, ({ data }) => ({
  hot_search_list: HOT_WORDS[data.type] ?? GENERAL_WORDS,
}))

const MOST_SUGGESTIONS = 10

on('searchRecommendList', { takes: { keyword: text, type: number } }, ({ data, user }) => {
  // Goods that aren't on sale are never suggested.
  const goods = allGoods().filter(isOnSale)
  const ofType: Record<number, { title: string }[]> = {
    [NO_HOT_WORDS]: goods,
    [HotSearchType.market]: goods,
    [HotSearchType.app]: listedApps,
    [HotSearchType.forum]: [...circles, ...threadsFor(user)],
  }
  // A type that isn't in the table gets threads and goods together.
  const titles = (ofType[data.type] ?? [...threadsFor(user), ...goods]).map(({ title }) => title)
  // The set drops repeated words and keeps the first place of each. That order decides what
  // survives the cut to ten: general words, then the hot words of all types, then titles.
  const words = new Set([...GENERAL_WORDS, ...Object.values(HOT_WORDS).flat(), ...titles])
  return { search_word_list: [...words].filter((word) => holds(word, data.keyword)).slice(0, MOST_SUGGESTIONS) }
})
