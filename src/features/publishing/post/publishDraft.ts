import { oneAtATime } from '@/core/use/oneAtATime'
import type { Draft } from '../drafts/editorMgr'
import type { NextPage } from '../drafts/outcome'
import { closePostPage } from './closePostPage'

/**
 * Sends a draft, and closes the post page with the pages over it once that is done. With `leadsBack` a new item shows
 * the page below the post page in place of its own.
 */
export const publishDraft = oneAtATime(async (draft: Draft, { leadsBack = false } = {}) => {
  const isNew = !draft.isEdit
  const leave = (nextPage: NextPage) => closePostPage(leadsBack && isNew ? '' : nextPage)
  await draft.publish(leave)
})
