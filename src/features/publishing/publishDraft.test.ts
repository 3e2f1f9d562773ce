/*
 * Checks which page `publishDraft` passes to `leaveEditor`, with publishing itself replaced by a
 * stub. An empty page means going back.
 */
import { expect, it, vi } from 'vitest'
import { EditorType } from './drafts/editorType'
import { getEditor } from './editorMgr'
import { leaveEditor } from './leaveEditor'
import { publishDraft } from './publishDraft'

vi.mock('./leaveEditor')

it.each([
  ['a new item shows its own page', false, {}, '/next'],
  ['a new item leads back', false, { leadsBack: true }, ''],
  ['an edit always returns to where it began', true, { leadsBack: true }, '/next'],
])('%s', async (_, isEdit, options, page) => {
  const draft = Object.assign(getEditor(EditorType.Post), { isEdit })
  vi.spyOn(draft, 'publish').mockImplementation(async (leave) => {
    // The flag falls before `leave` is called, so the last row passes only if `publishDraft` has
    // read it beforehand.
    draft.isEdit = false
    await leave?.('/next')
    return { isPublished: true }
  })
  await publishDraft(draft, options)
  expect(leaveEditor).toHaveBeenLastCalledWith(page)
})
