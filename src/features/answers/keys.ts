import type { AnswerInfo } from './records'

declare module '@/core/app/temporaryConfig' {
  interface TemporaryValues {
    /** The very rows of the question page that was last on top: the answer page over it changes and removes its own. */
    answerList: AnswerInfo[]
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    answers: 'answer_bonus_time' | 'feed_sure_delete' | 'forum_question_cant_delete' | 'video_share_wechat_content'
  }
}
