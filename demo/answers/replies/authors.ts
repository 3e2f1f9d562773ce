import { type User, userById } from '../../account/users.ts'
import { authorInfo } from '../../people/social.ts'
import { NOBODY, threads } from '../../reading/threads.ts'
import type { Reply } from './store.ts'

/** Who answered anonymously replies so under that answer, too. */
export const isAnonymous = ({ by, commentId }: Reply) =>
  threads().some((thread) => thread.id === commentId && thread.by === by && thread.more?.anonymity)

/** The author of a reply as the viewer may know them, or without a viewer as everybody may */
export const replyAuthor = (reply: Reply, viewer?: User) =>
  isAnonymous(reply) && reply.by !== viewer?.uid ? NOBODY : authorInfo(userById(reply.by)!)
