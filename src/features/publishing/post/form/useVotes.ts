/*
 * Lets the writer add a vote to the text. The returned function checks the limit and opens the
 * vote page, and the created vote comes back through `useChoice` into `insert`.
 */
import { getVoteCover } from '@/core/content/blocks/covers'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useChoice } from '@/core/use/useChoice'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import type { CreatedVote } from '../../records'
import type { PostLimits } from '../kinds'
import type { PostDraft } from '../openDraft'
import { countOf, type MediaTarget } from './mediaTarget'

/** Opens the page that creates a vote; the vote comes into the text when the user is back. */
export function useVotes(draft: PostDraft, limits: PostLimits, target: MediaTarget) {
  const insert = oneAtATime(
    async ({ voteId, title }: CreatedVote) => {
      // The target is looked up before the cover is awaited; without an editor neither the fetch
      // nor the insert happens.
      target.value?.insert({ type: 'vote', voteId, title, voteCover: await getVoteCover(voteId) })
    },
    { title: '正在插入投票...' },
  )

  useChoice('createdVote', insert)

  return async function addVote() {
    // With a limit of 0 this refuses at once, since 0 >= 0.
    if (countOf('vote', draft) >= limits.votes) return toast({ title: `您最多只能插入${limits.votes}个投票` })
    await push('/community/post/vote', { editorType: draft.type })
  }
}
