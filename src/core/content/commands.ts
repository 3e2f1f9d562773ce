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
    viewThread: Command<{ threadId: string }, ThreadDetail>
    viewCate: Command<{ category: number; anchor: string }, ThreadPage>
    focusThreadList: Command<{ anchor: string }, ThreadPage>
    /** `info_type` is 1 for a school's news and 0 for its discussions. */
    getSchoolThreadsListByTag: Command<{ tagId: number; anchor: string; info_type: number }, ThreadPage>
    getThreadsListByTag: Command<{ tagId: number; anchor: string; info_type: number }, ThreadPage>
    getUserPageStatus: Command<UserPageStatus, { status: number }>
    setUserPageStatus: Command<UserPageStatus & { status: number }>
    getViewInfoList: Command<{ category: number | string; anchor: string; sort_type: number }, FeedPage>
    viewCommentsList: Command<
      { pageId: string; pageType: number; anchor: string },
      { comments_list: CommentInfo[]; anchor: string }
    >

    diaryDetail: Command<{ diary_id: string; circle_id?: string; is_desc?: number }, DiaryEntry>
    dirayBookDetail: Command<{ book_id: string }, DiaryBookInfo>
    diaryList: Command<
      { book_id: string; anchor: string; page_size: number; is_desc?: number },
      { anchor: string; list: DiaryInfo[]; total_num: number }
    >

    cmdQueryChannel: Command<Nothing, { channel_list: ChannelInfo[]; my_circle: CircleInfo[] }>
    cmdGetSubjectSetList: Command<Nothing, { list: SubjectSet[] }>
    cmdLikeCircle: Command<{ circle_id_list: string[]; status: Flag }>

    DeleteMyThread: Command<{ id: string }>
    askDel: Command<{ ask_id: string }>
    answerDel: Command<{ answer_id: string }>
    diaryBookDelete: Command<{ id: string }>
    /** One entry of a diary book */
    dirayDelete: Command<{ id: string }>

    /** The list is empty while the video can't be played yet. */
    getVideoUrl: Command<{ video_id: string }, { play_url: string[] }>
    getVideoUrlInfo: Command<{ video_id: string }, { cover_url: string }>

    likeOperate: Command<Mark, Switched>
    collectOperate: Command<Mark, Switched>
    focusUser: Command<{ target_uid: string; operateType: Flag }, Switched>
    setAskFocusState: Command<{ target_id: string; operateType: Flag }, Switched>
    reportViolation: Command<Violation, { feedback_msg: string }>

    getMyRelations: Command<Nothing, Relations>
    getUserInfos: Command<{ uid_list: string[] }, { user_list: AuthorInfo[] }>
    getFocusList: Command<{ uid: string; anchor: string }, FollowPage>
    /** `prompt_fans_list` has the uids of the fans that are new to the user. */
    getFansList: Command<{ uid: string; anchor: string }, FollowPage & { prompt_fans_list: string[] }>
  }
}
