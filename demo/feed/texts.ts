/*
 * Gives the Chinese wording for the text ids of `feed`, all for the channel editor.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const feed: TextsOf<'feed'> = {
  // The channel editor
  feed_interest_channel: '我的频道',
  feed_enter_channel: '点击进入频道',
  forum_sector_drag: '拖动调整顺序',
  feed_compile: '编辑',
  feed_finish: '完成',
  feed_recommend_channel: '推荐频道',
  feed_add_channel: '点击添加频道',
}
