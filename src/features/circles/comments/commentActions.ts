/*
 * Deletes a user's own comment after a question, and opens the article that a comment belongs to.
 * The deletion leaves a note for the list page before going back.
 */
import { submitDeletion } from '@/core/client/deletion'
import { countComments } from '@/core/content/comments/countComments'
import { openDiaryEntry } from '@/core/content/diaries/openDiaryEntry'
import { goArticleDetail } from '@/core/content/threads/openThread'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { oneAtATime } from '@/core/use/oneAtATime'
import { ask, toast } from '@/kit/overlays'
import { back } from '@/kit/pages'

export const askToDelete = () => ask('请问确认要删除吗')

/** Deletes the user's own comment. `index` is its place in the list that opened it. */
export async function deleteMews(commentId: string, index: number) {
  // Stops on a no as well as on a failed deletion, so the list is never told of a comment that
  // still exists.
  if (!(await askToDelete()) || !(await sendDeletion(commentId))) return
  toast({ title: '删除成功' })
  // Stored before `back`, so that it is there when the list shows again.
  commitTemporaryConfig('deletComment', { isRefresh: true, index })
  await back()
}

const sendDeletion = oneAtATime((id: string) => submitDeletion('DeleteMyComment', { id }))

/** Opens what the comment stands under. */
export const openArticle = oneAtATime(async (id: string) => {
  // A diary entry is told by the leading 'd' of its id; anything else opens as an article, for
  // which the comments are counted first.
  if (id.startsWith('d')) return openDiaryEntry(id)
  goArticleDetail(id, { comments: await countComments(id) })
})
