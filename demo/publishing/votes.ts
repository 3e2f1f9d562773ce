/*
 * Keeps the votes that threads embed, from their creation to the notice of the result. A vote
 * holds no link to its thread; threadWith finds it by looking for the vote's id in the text.
 * Choices are recorded twice, as counts in select_list and per user in choices, and voteLog
 * changes both together with participants. When end_time comes, the step given to the clock tells
 * those who chose.
 */
import { randomBytes } from 'node:crypto'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { listOf, number, shaped, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { DAY, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { byTheClock } from '../frame/dueSteps.ts'
import { kept } from '../frame/store.ts'
import { leaveSystemNotice } from '../people/notices/causes.ts'
import { threads } from '../reading/threads.ts'
import { moderate, WRITER } from './writing.ts'

interface Vote {
  vote_id: string
  by: string
  title: string
  select_list: { content: string; count: number }[]
  /** The most options that one may choose */
  select_num: number
  /** Unix seconds, 0 for a vote that never ends */
  end_time: number
  participants: number
  /** The options that the demo's users chose */
  choices: Map<string, number[]>
  /** Those who chose have been told that it is over. */
  isAnnounced?: boolean
}

/**
 * The counts come without entries in choices, so none of the 24 participants can be notified. For
 * vote1 the options add up to them: 11 + 6 + 7.
 */
function running(vote_id: string, title: string, select_num: number, options: Record<string, number>): Vote {
  const select_list = Object.entries(options).map(([content, count]) => ({ content, count }))
  const end_time = now() + 7 * DAY
  return { vote_id, by: '10001', title, select_list, select_num, end_time, participants: 24, choices: new Map() }
}

const votes = kept('votes', () => {
  const seeds = [
    running('vote1', '元旦去哪儿玩？', 1, { 金山海边: 11, 崇明林子: 6, 在家躺着: 7 }),
    running('vote2', '最容易忘带的东西，最多选两样', 2, { 换洗袜子: 16, 充电线: 9, 孩子的水杯: 13, 耐心: 8 }),
  ]
  return new Map(seeds.map((vote) => [vote.vote_id, vote]))
})

const existing = (id: string) => votes().get(id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)

function ownVotes(ids: string[], user: User): Vote[] {
  const list = ids.map(existing)
  // One vote of somebody else refuses the whole list, so cmdDeleteVote deletes nothing in that
  // case.
  return list.every(({ by }) => by === user.uid) ? list : fail(errorCode.ERR_NOT_MY_THING)
}

const VOTE = { title: text, select_list: listOf(shaped({ content: text })), select_num: number, end_time: number }

on('cmdCreateVote', { ...WRITER, takes: VOTE }, ({ data, user }) => {
  const options = data.select_list.map(({ content }) => content)
  moderate(data.title, ...options)
  const vote_id = randomBytes(6).toString('hex')
  const select_list = options.map((content) => ({ content, count: 0 }))
  // Standing after ...data, select_list replaces the options that came in with ones that carry a
  // count of 0.
  votes().set(vote_id, { ...data, vote_id, by: user.uid, select_list, participants: 0, choices: new Map() })
  return { vote_id }
})

const VOTES = { vote_id_list: listOf(text) }

// by, choices and isAnnounced stay behind; of the choices, viewers get their own as select_item.
on('cmdQueryVote', { takes: VOTES }, ({ data, user }) => ({
  vote_list: data.vote_id_list.map(existing).map(({ by, choices, isAnnounced, ...vote }) => ({
    ...vote,
    select_item: choices.get(user.uid) ?? [],
  })),
}))

/** The texts name their votes, so there is nothing to keep. */
on('cmdThreadRelatedVote', { ...WRITER, takes: { ...VOTES, thread_id: text } }, ({ data, user }) => {
  ownVotes(data.vote_id_list, user)
})

/**
 * The quotes from JSON.stringify are part of the search, so vote1 does not match a text with
 * vote10.
 */
const threadWith = ({ vote_id }: Vote) =>
  threads().find(({ deleted, contentHtml }) => !deleted && contentHtml?.includes(JSON.stringify(vote_id)))

on('cmdDeleteVote', { ...WRITER, takes: VOTES }, ({ data, user }) => {
  // A vote that a standing thread still shows is skipped without an error.
  for (const vote of ownVotes(data.vote_id_list, user)) if (!threadWith(vote)) votes().delete(vote.vote_id)
})

const CHOICE = { vote_id: text, select_list: listOf(number) }

on('voteLog', { auth: 2, takes: CHOICE }, ({ data, user }) => {
  const vote = existing(data.vote_id)
  // The checks come before the first change, so a refused choice leaves the counts as they were.
  // Indexes start at 0; with three options, index 3 fails.
  const chosen = data.select_list.map((index) => vote.select_list[index] ?? fail(errorCode.ERR_MSG_PARAM))
  if (vote.end_time && vote.end_time < now()) fail(errorCode.ERR_TIME_END)
  if (vote.choices.has(user.uid) || chosen.length > vote.select_num) fail(errorCode.ERR_MSG_PARAM)
  vote.choices.set(user.uid, data.select_list)
  vote.participants++
  for (const option of chosen) option.count++
})

function announceResult(vote: Vote) {
  // Marked even if no thread is found, so the filter below drops the vote for good.
  vote.isAnnounced = true
  const thread = threadWith(vote)
  if (!thread) return
  for (const uid of vote.choices.keys())
    leaveSystemNotice(uid, ['comment_vote_notice', vote.title, vote.vote_id, '', thread.id])
}

byTheClock(() =>
  [...votes().values()]
    .filter(({ end_time, isAnnounced }) => end_time && !isAnnounced)
    .map((vote) => ({ at: vote.end_time, isDeadline: true, take: () => announceResult(vote) })),
)
