/*
 * Gives each search tab its name, some from the configured texts and the others fixed. It's
 * computed, so the names follow the texts when these change.
 */
import { computed } from 'vue'
import { useTexts } from '@/core/use/useTexts'
import { type SearchTab, searchTabType } from '../../enums'

export function useTabNames() {
  const texts = useTexts('other_synthesis', 'other_community', 'other_user')
  // The Record type makes a tab without a name a type error. Names can repeat, as for tabs 5 and
  // 9, so they can't serve as keys.
  return computed<Record<SearchTab, string>>(() => ({
    [searchTabType.synthesis]: texts.other_synthesis,
    [searchTabType.content]: '主题贴',
    [searchTabType.communities]: texts.other_community,
    [searchTabType.product]: '商品',
    [searchTabType.onlineApp]: '应用',
    [searchTabType.video]: '视频',
    [searchTabType.user]: texts.other_user,
    [searchTabType.prodExtend]: '商品',
    [searchTabType.extendOnlineApp]: '应用',
    [searchTabType.extendGoods2nd]: '文章',
  }))
}
