import { oneAtATime } from '@/core/use/oneAtATime'
import type { Draft } from './editorMgr'
import { leaveEditor } from './leaveEditor'
import type { NextPage } from './outcome'

/**
 * Sends a draft, and leaves the editor with the pages over it once that is done. With `leadsBack` a new item shows the
 * page below the editor in place of its own.
 */
export const publishDraft = oneAtATime(async (draft: Draft, { leadsBack = false } = {}) => {
  const isNew = !draft.isEdit
  const leave = (nextPage: NextPage) => leaveEditor(leadsBack && isNew ? '' : nextPage)
  await draft.publish(leave)
})
