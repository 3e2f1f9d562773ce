import { checkRsp, requestBody, sendChange, sendRequest } from '@/core/client/requests'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { listOf, text } from '@/kit/check'
import { readSessionValue, writeSessionValue } from '@/kit/io/storage'
import { refused } from '../drafts/outcome'
import type { NewVote, VoteInfo } from '../records'

export type { VoteInfo }

/** Creates a vote for the text that is being written. False when it was refused, which the user has been told. */
export async function saveVote(vote: NewVote): Promise<boolean> {
  const reply = await sendRequest('cmdCreateVote', vote)
  if (!checkRsp(reply)) {
    await refused(reply.retcode)
    return false
  }
  const voteId = reply.body.vote_id
  commitTemporaryConfig('createdVote', { voteId, title: vote.title })
  saveVoteIdList([...queryVoteIdList(), voteId])
  return true
}

/** Nothing when they could not be loaded. */
export async function queryVote(vote_id_list: string[]): Promise<VoteInfo[] | undefined> {
  return (await requestBody('cmdQueryVote', { vote_id_list }))?.vote_list
}

/**
 * The votes that were created for the text that is being written or found in it. Another tab of the browser has a text of
 * its own, whose votes must stay when this one is published.
 */
export const queryVoteIdList = () => readSessionValue('vote', listOf(text)) ?? []

export const saveVoteIdList = (ids: string[] = []) => writeSessionValue('vote', ids)

/** Ties the votes in a published thread to it and deletes those left out. Nobody waits: the thread stands already. */
export function settleVotes(thread_id: string, vote_id_list: string[]) {
  const leftOut = queryVoteIdList().filter((id) => !vote_id_list.includes(id))
  saveVoteIdList()
  const quietly = { showError: false }
  sendChange('cmdThreadRelatedVote', { vote_id_list, thread_id }, quietly)
  if (leftOut.length) sendChange('cmdDeleteVote', { vote_id_list: leftOut }, quietly)
}
