import type { FloorReply } from '@/core/content/comments/records'
import type { Recommendations } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** `select_list` holds the places of the chosen options, from 0. */
    voteLog: Command<{ vote_id: string; select_list: number[] }>
    DeleteMyComment: Command<{ id: string }>

    /** The first floors of a thread, for a visitor */
    cmdH5ThreadCommentList: Reading<{ thread_id: string }, { total_num: number; info_list: FloorReply[] }>
    cmdH5ThreadRecommendList: Reading<{ thread_id: string }, Recommendations>
    /** The other entries of the book */
    cmdH5DiaryRecommendList: Reading<{ thread_id: string }, Recommendations>
  }
}
