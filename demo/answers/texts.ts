import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const answers: TextsOf<'answers'> = {
  // The question page shows what follows the comma.
  answer_bonus_time: '提问者将在悬赏结束前选出赏金获得者，悬赏将于{1}结束',
  feed_sure_delete: '删除后不能恢复，确定删除吗？',
  forum_question_cant_delete: '已经有人受邀回答，暂时不能删除',
  video_share_wechat_content: '这条视频挺有用，分享给你看看',
}
