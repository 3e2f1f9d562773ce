/** Kinds of pages and of the content on them; the same numbers as articleClass. */
export const ePageArticleType = {
  Default: 0,
  ThreadArticle: 1,
  ThreadComment: 2,
  ThreadCommentReply: 3,
  FeedsArticle: 4,
  FeedsComment: 5,
  FeedsCommentReply: 6,
  User: 7,
  Ask: 8,
  Answer: 9,
  Diary: 10,
  DiaryBook: 13,
  Reviews: 14,
} as const

/** What an id names, for likes, collects and reports. */
export const articleClass = {
  thread: 1,
  threadComment: 2,
  commentReply: 3,
  info: 4,
  infoComment: 5,
  infoCommentReply: 6,
  user: 7,
  answer: 9,
  diary: 10,
  diaryComment: 11,
  diaryCommentReply: 12,
  diaryBook: 13,
} as const

/** The `type` of an entry in a list of threads. */
export const newThreadType = { DEFAULT: 0, FEED: 1, VIDEO: 2, DIARY: 3, answer: 4, ASK: 5 } as const

/** The order of a list of threads; the last two also leave out all other entries. */
export const eThreadSortType = { default: 0, newestReply: 1, newestPublished: 2, questions: 3, essence: 4 } as const

/** The `type` of each of the `items` that a thread is about. */
export const threadItemType = { goods: 1, app: 2 } as const

/** Why an entry concerns the user. */
export const eFollowArticleType = {
  defaultType: -1,
  question: 1,
  answer: 2,
  user: 3,
  comment: 4,
  reply: 5,
  tagShool: 6,
} as const

export const eOperationType = {
  dislike: 1,
  report: 2,
  pullBlack: 3,
  delete: 4,
  edit: 5,
  disapprove: 6,
  manageFocus: 7,
  unfocus: 8,
  unfocusQuestion: 9,
} as const

/** The report reason "其他"; every other reason is a row of the table "report". */
export const eTipOffsType = { other: 0 } as const

export const CommentType = { Feeds: 1, Thread: 0 } as const

export const eErrorFeedbackMainType = { defaultType: 1, tools: 2, entry: 3, school: 4 } as const

export const eErrorFeedbackToolsType = { defaultType: 1, shoolCounterpartTool: 2, studentTool: 3 } as const

/** The kinds of pages that a user can mark as useful or not */
export const eUserPageStatusType = {
  defaultType: 1,
  entry: 2,
  tools: 3,
  school: 4,
  file: 5,
  familyEducation: 6,
  learningGuidance: 7,
  houseNearbyShooll: 8,
  shoollHousing: 9,
  shoollHousingRules: 10,
  primaryShoolCounterpart: 11,
  middleShoolCounterpart: 12,
  shoolCounterpartRules: 13,
} as const

/** The `status` of a thread whose video the server still prepares */
export const STATUS_TRANSCODING = 12
