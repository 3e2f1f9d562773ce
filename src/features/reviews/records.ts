/** One of the things that an app is rated by; `key` is its name */
export interface Dimension {
  id: number
  key: string
}

/** The stars that a user gives an app in one dimension */
export interface ScoreValue {
  id: number
  name: string
  /** From 1 to 5 stars, 0 for none yet */
  value: number
}

export interface AppReview {
  id: string
  score_list: ScoreValue[]
}
