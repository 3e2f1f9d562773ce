/*
 * Lets the writer add a vote to the text. The returned function opens the vote page if the limit
 * allows it; when the post page shows again, `takeNewVote` yields the id of a new vote, which is
 * inserted with its cover.
 */
import { getVoteCover } from '@/core/content/blocks/covers'
import { oneAtATime } from '@/core/use/oneAtATime'
import { toast } from '@/kit/overlays'
import { onShow, push } from '@/kit/pages'
import { takeNewVote } from '../voteMgr'
import type { PostLimits } from './kinds'
import { countOf, type MediaEditor } from './mediaEditor'
import type { PostDraft } from './openDraft'

/** Opens the page that creates a vote; the vote comes into the text when the user is back. */
export function useVotes(draft: PostDraft, limits: PostLimits, editor: MediaEditor) {
  const insert = oneAtATime(async (voteId: string) => {
    editor.value?.insert({ type: 'vote', voteId, voteCover: await getVoteCover(voteId) })
  }, '正在插入投票...')

  // The page also shows without a new vote; then there is no id and nothing is inserted.
  onShow(() => {
    const voteId = takeNewVote()
    if (voteId) void insert(voteId)
  })

  return async function addVote() {
    if (countOf('vote', draft) >= limits.votes) return toast({ title: `您最多只能插入${limits.votes}个投票` })
    await push(`/community/post/vote?editorType=${draft.type}`)
  }
}
