import type { CircleInfo } from '@/core/content/records'
import type {
  GoodsInfo,
  NewAnswer,
  NewDiaryEntry,
  NewQuestion,
  NewReview,
  NewThread,
  NewVideo,
  NewVote,
  PublishedThread,
  SavedThread,
  Titled,
  UploadCredentials,
  VoteInfo,
} from './records'

interface VideoFile {
  title: string
  file_name: string
}

declare module '@/core/server/contract' {
  interface Commands {
    post: Command<NewThread, PublishedThread>
    shopPostReview: Command<NewReview, PublishedThread>
    postVideoThread: Command<NewVideo, PublishedThread>
    cdmAuthorThreadSave: Command<SavedThread, { threadId: string }>

    /** `rel_id` is the floor that it answers, '' for the thread. */
    postThreadReply: Command<{ thread_id: string; rel_id: string; contentHtml: string }, { comment: { floor: number } }>
    eidtThreadReply: Command<{ comment_id: string; contentHtml: string }>

    ask: Command<NewQuestion, { ask_id: string }>
    cmdModifyAsk: Command<Titled & { ask_id: string; content_html: string }>
    answerQuestion: Command<NewAnswer & { ts: number }, { answer_id: string }>
    cmdAuthorAnswerSave: Command<NewAnswer & { answer_id: string; is_pub: boolean }>

    diaryAdd: Command<NewDiaryEntry>
    diaryEdit: Command<NewDiaryEntry>

    cmdCreateVote: Command<NewVote, { vote_id: string }>
    cmdQueryVote: Reading<{ vote_id_list: string[] }, { vote_list: VoteInfo[] }>
    cmdThreadRelatedVote: Command<{ vote_id_list: string[]; thread_id: string }>
    cmdDeleteVote: Command<{ vote_id_list: string[] }>

    /** The first is for MP4 files; the second has any other transcoded. */
    createUploadVideo: Command<VideoFile, UploadCredentials>
    createUploadVideoWorkflow: Command<VideoFile, UploadCredentials>

    /** `class_type` holds subjects and `dist_id` channels; an empty list stands for all of them. */
    cmdSelectCircle: Reading<
      { class_type: string[]; dist_id: string[]; search_key: string },
      { circle_list: CircleInfo[] }
    >

    cmdAppOrAppItem: Reading<{ appid: string }, { list: GoodsInfo[] }>
    shopSearchRecommendList: Reading<{ search_word: string }, { list: GoodsInfo[] }>
    /** `sub_cat` is the id of a category of the mall. */
    getShopSecondaryGoodsList: Reading<{ sub_cat: number }, { list: GoodsInfo[] }>
    getShopGoodsListByIds: Reading<{ id_list: string[] }, { list: GoodsInfo[] }>
    getShopKeyWordList: Reading<Nothing, { list: { id: string; key_words: string[] }[] }>
  }
}
