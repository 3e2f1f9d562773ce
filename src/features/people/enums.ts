export const eNoticeType = { system: 1 } as const

/** Where a link in a system notice leads. */
export const eQueryType = {
  thread: 1,
  answer: 2,
  ask: 3,
  diary: 4,
  essay_collection_result: 5,
  web_url: 6,
} as const
