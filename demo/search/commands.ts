import { HotSearchType } from '../../src/features/search/enums.ts'
import { number } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'

const GENERAL_WORDS = ['幼升小准备', '寒假去哪玩', '睡前故事', '身高标准表', '减负书包']

const HOT_WORDS: Record<number, string[]> = {
  [HotSearchType.market]: ['护眼台灯', '绘本', '保温水杯', '水彩笔'],
  [HotSearchType.app]: ['数学启蒙', '自然拼读', '识字', '画画'],
  [HotSearchType.forum]: ['作业拖拉', '二胎相处', '开放日', '早餐'],
}

on('searchHotList', { takes: { type: number } }, ({ data }) => ({
  hot_search_list: HOT_WORDS[data.type] ?? GENERAL_WORDS,
}))
