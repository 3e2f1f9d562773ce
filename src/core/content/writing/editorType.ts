/** The kinds of drafts. Screens name them by number in their queries. */
export const EditorType = { Post: 0, Question: 1, Answer: 2, Review: 3, Video: 4, Diary: 5, Reply: 6 } as const

export type EditorType = (typeof EditorType)[keyof typeof EditorType]
