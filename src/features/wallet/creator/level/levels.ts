import type { CreatorStanding } from '../records'

const TOP_LEVEL = 10

/** The picture of a level; nothing for a level that has none. */
export const getHierarchy = (level: number) =>
  level >= 1 && level <= TOP_LEVEL ? `/static/my/creator/NUM-${level}.png` : undefined

/** How much of the way to the next level is done, in percent. */
export const experienceOf = ({ cur_exp, next_exp }: Pick<CreatorStanding, 'cur_exp' | 'next_exp'>) =>
  next_exp ? (cur_exp / next_exp) * 100 : 0
