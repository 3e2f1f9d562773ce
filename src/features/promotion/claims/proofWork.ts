/*
 * Turns a work as the server lists it into a flat record with no gaps, which can be shown, stored
 * and checked when it is read back. On sending, the record shrinks to an id and a class. Both
 * steps go by the first letter of the id.
 */
import { getAnswerContentBreviary, readBlocks } from '@/core/content/blocks/contentText'
import { articleClass } from '@/core/content/enums'
import type { Thumbnail } from '@/core/content/records'
import { boolean, type Checked, listOf, number, shaped, text } from '@/kit/check'
import type { ProofEntry, ProofRef } from './records'

/**
 * Both the type and the runtime check come from this table, so a new required field also makes
 * drafts stored without it fail the check.
 */
const FIELDS = {
  /** Its first letter tells the kind: t thread, s answer, d diary book, q question. */
  id: text,
  title: text,
  content: text,
  thumbnails: listOf(shaped({ type: text, url: text })),
  cover: text,
  type: number,
  timestamp: number,
  pv: number,
  likes: number,
  comments: number,
  answers: number,
  is_reward: number,
  reward_money: number,
  isFollow: boolean,
  isCollect: boolean,
  appName: text,
  cost: number,
  star: number,
}

/** A work that is offered or chosen as a proof. It is stored with a draft. */
export type ProofWork = Checked<typeof FIELDS>
export const isProofWork = shaped(FIELDS)

const toPicture = (picture: Thumbnail) => (text(picture) ? { type: 'image', url: picture } : picture)

/**
 * Missing counts become 0 through `??`, but `type` uses `||`, so a type of 0 turns into -1 as
 * well.
 */
export function toProofWork(entry: ProofEntry): ProofWork {
  // With `is_reward` 0, `is_ask_reward` 1 and `ask_reward_money` 500, an answer gets 1 and 500.
  const isAnswer = entry.threadId.startsWith('s')
  return {
    id: entry.threadId,
    title: entry.title,
    content: getAnswerContentBreviary(readBlocks(entry.content_html ?? '') ?? []),
    thumbnails: entry.thumbnails.map(toPicture),
    cover: toPicture(entry.cover ?? '').url,
    type: entry.type || -1,
    timestamp: entry.timestamp,
    pv: entry.pv ?? 0,
    likes: entry.likes ?? 0,
    comments: entry.comments ?? 0,
    answers: entry.answers ?? 0,
    is_reward: (isAnswer ? entry.is_ask_reward : entry.is_reward) ?? 0,
    reward_money: (isAnswer ? entry.ask_reward_money : entry.reward_money) ?? 0,
    isFollow: entry.is_follow === 1,
    isCollect: entry.is_collect === 1,
    appName: entry.app_name ?? '',
    cost: entry.cost ?? 0,
    star: Number(entry.star ?? 0),
  }
}

const CLASSES: Partial<Record<string, number>> = {
  t: articleClass.thread,
  s: articleClass.answer,
  d: articleClass.diaryBook,
}

/** Works of other kinds are left out. */
export const toProofRefs = (works: ProofWork[]): ProofRef[] =>
  works.flatMap(({ id }) => {
    // "t1" finds the thread class, while "q2" finds nothing and is dropped.
    const type = CLASSES[id.charAt(0)]
    return type ? { id, type } : []
  })
