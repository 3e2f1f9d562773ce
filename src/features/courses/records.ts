/** An education app */
export interface OnlineApp {
  id: string
  title: string
  /** The stored path of its picture */
  pic: string
  /** From 0 to 10; 0 while nobody has rated it */
  grade_final: number
  tags: string[]
}
