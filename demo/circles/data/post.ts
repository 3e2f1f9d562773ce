import { newThreadType } from '../../../src/core/content/enums.ts'
import type { Article } from '../../reading/data/articles.ts'

/** An article whose partition, id and counts follow from where it stands, unless it names them. */
export type Post = Pick<Article, 'by' | 'title' | 'text'> & Partial<Article>

/** `author` is the number of one of the demo's parents. */
export const post = (author: number, title: string, text: string, rest: Partial<Article> = {}): Post => ({
  by: String(10000 + author),
  title,
  text,
  ...rest,
})

/** `reward_money` is in fen. */
export const question = (author: number, title: string, text: string, reward_money = 0) =>
  post(author, title, text, {
    more: { type: newThreadType.ASK, is_reward: reward_money ? 1 : 0, reward_money },
  })
