/** The form of a course element's value */
export const eFillStyle = { text: 1, ids: 2, judgements: 3, texts: 4 } as const

/** Whether an app offers something: "有", "付费" or "无" */
export const eJudgement = { yes: 1, paid: 2, no: 3 } as const
