import { viewCommentList } from '../threads/clientThread'

/** How many comments the first page under an article has, which its page is told when it opens; 0 after a failure. */
export async function countComments(id: string): Promise<number> {
  const { comments_list = [] } = await viewCommentList(id, id.startsWith('f') ? 0 : 1, '')
  return comments_list.length
}
