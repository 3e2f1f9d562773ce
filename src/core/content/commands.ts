import type { Flag } from '@/core/server/contract'
import type { CommentInfo } from './comments/records'
import type { DiaryBookInfo, DiaryEntry, DiaryInfo } from './diaries/records'
import type { FollowPage, Relations } from './people/records'
import type {
  AuthorInfo,
  ChannelInfo,
  CircleInfo,
  FeedPage,
  SubjectSet,
  ThreadDetail,
  ThreadPage,
  UserPageStatus,
} from './records'

/** `type` is one of articleClass. */
interface Mark {
  type: number
  id: string
  operateType: Flag
}

/** Whether a like, a collect or a follow is on now */
interface Switched {
  cur_state: Flag
}

interface Violation {
  /** One of articleClass */
  type: number
  id: string
  /** One of eOperationType */
  operateType: number
  /** The reason of a report, a row of the table "report"; 0 for any other */
  operateSubType: number
  otherReason: string
}

declare module '@/core/server/contract' {
  interface Commands {
    viewThread: Reading<{ threadId: string }, ThreadDetail>
    viewCate: Reading<{ category: number; anchor: string }, ThreadPage>
    focusThreadList: Reading<{ anchor: string }, ThreadPage>
    /** `info_type` is 1 for a school's news and 0 for its discussions. */
    getSchoolThreadsListByTag: Reading<{ tagId: number; anchor: string; info_type: number }, ThreadPage>
    getThreadsListByTag: Reading<{ tagId: number; anchor: string; info_type: number }, ThreadPage>
    getUserPageStatus: Reading<UserPageStatus, { status: number }>
    setUserPageStatus: Command<UserPageStatus & { status: number }>
    getViewInfoList: Reading<{ category: number | string; anchor: string; sort_type: number }, FeedPage>
    viewCommentsList: Reading<
      { pageId: string; pageType: number; anchor: string },
      { comments_list: CommentInfo[]; anchor: string }
    >

    diaryDetail: Reading<{ diary_id: string; circle_id?: string; is_desc?: number }, DiaryEntry>
    dirayBookDetail: Reading<{ book_id: string }, DiaryBookInfo>
    diaryList: Reading<
      { book_id: string; anchor: string; page_size: number; is_desc?: number },
      { anchor: string; list: DiaryInfo[]; total_num: number }
    >

    cmdQueryChannel: Reading<Nothing, { channel_list: ChannelInfo[]; my_circle: CircleInfo[] }>
    cmdGetSubjectSetList: Reading<Nothing, { list: SubjectSet[] }>
    cmdLikeCircle: Command<{ circle_id_list: string[]; status: Flag }>

    DeleteMyThread: Command<{ id: string }>
    askDel: Command<{ ask_id: string }>
    answerDel: Command<{ answer_id: string }>
    diaryBookDelete: Command<{ id: string }>
    /** One entry of a diary book */
    dirayDelete: Command<{ id: string }>

    /** The list is empty while the video can't be played yet. */
    getVideoUrl: Reading<{ video_id: string }, { play_url: string[] }>
    getVideoUrlInfo: Reading<{ video_id: string }, { cover_url: string }>

    likeOperate: Command<Mark, Switched>
    collectOperate: Command<Mark, Switched>
    focusUser: Command<{ target_uid: string; operateType: Flag }, Switched>
    setAskFocusState: Command<{ target_id: string; operateType: Flag }, Switched>
    reportViolation: Command<Violation, { feedback_msg: string }>

    getMyRelations: Reading<Nothing, Relations>
    getUserInfos: Reading<{ uid_list: string[] }, { user_list: AuthorInfo[] }>
    getFocusList: Reading<{ uid: string; anchor: string }, FollowPage>
    /** `prompt_fans_list` has the uids of the fans that are new to the user. */
    getFansList: Reading<{ uid: string; anchor: string }, FollowPage & { prompt_fans_list: string[] }>
  }
}
