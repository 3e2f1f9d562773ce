import { checkRsp, command, sendRequest } from '@/core/server/client'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { refused } from './outcome'

export interface NewVote {
  title: string
  select_list: { content: string }[]
  /** 1 for a single choice, otherwise how many options one may choose */
  select_num: number
  /** Unix seconds, 0 for a vote that never ends */
  end_time: number
}

export interface VoteInfo extends NewVote {
  vote_id: string
  select_list: { content: string; count: number }[]
  /** How many people have voted */
  participants: number
  /** The options that the user chose */
  select_item: number[]
}

let newVoteId = ''

/** Creates a vote for the text in the editor. False when it was refused, which the user has been told. */
export async function saveVote(vote: NewVote): Promise<boolean> {
  const { data } = await sendRequest<{ vote_id: string }>(command.cmdCreateVote, vote)
  if (!checkRsp(data)) {
    refused(data.retcode)
    return false
  }
  newVoteId = data.body.vote_id
  saveVoteIdList([...queryVoteIdList(), newVoteId])
  return true
}

/** The vote that waits to be put into the text, once; '' when there is none. */
export function takeNewVote(): string {
  const id = newVoteId
  newVoteId = ''
  return id
}

export async function queryVote(vote_id_list: string[]): Promise<VoteInfo[]> {
  const { data } = await sendRequest<{ vote_list: VoteInfo[] }>(command.cmdQueryVote, { vote_id_list })
  return checkRsp(data) ? data.body.vote_list : []
}

const STORED_VOTES = 'vote'

/** The votes that were created for the text in the editor or found in it. */
export const queryVoteIdList = () => readStorage<string[]>(STORED_VOTES) || []

export const saveVoteIdList = (ids: string[] = []) => writeStorage(STORED_VOTES, ids)

/** Ties the votes in a published thread to it and deletes those left out. Nobody waits: the thread stands already. */
export function settleVotes(thread_id: string, vote_id_list: string[]) {
  const leftOut = queryVoteIdList().filter((id) => !vote_id_list.includes(id))
  saveVoteIdList()
  const send = (path: string, data: object) => void sendRequest(path, data, { showError: false }).catch(() => {})
  send(command.cmdThreadRelatedVote, { vote_id_list, thread_id })
  if (leftOut.length) send(command.cmdDeleteVote, { vote_id_list: leftOut })
}
