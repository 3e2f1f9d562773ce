/*
 * Marks a floor as deleted only after submitDeletion has returned a truthy result.
 */
import { submitDeletion } from '@/core/client/deletion'
import type { FloorReply } from '@/core/content/comments/records'

export async function deleteFloor(reply: FloorReply) {
  if (await submitDeletion('DeleteMyComment', { id: reply.commentId })) reply.is_deleted = 1
}
