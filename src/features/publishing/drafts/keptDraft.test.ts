/*
 * Plays a reload by importing the manager afresh with a chosen kept value, then looks at the post
 * draft that results. Sound values must come back whole, together with the item that waits; a
 * value with one wrong part must leave the draft blank. The last test reads what would be kept for
 * the next reload.
 */
import { expect, it, vi } from 'vitest'
import { EditorType } from '@/core/content/writing/editorType'
import { keepOverReload } from '@/kit/browser/reload'
import { CPostEditor } from './kinds/postDraft'

vi.mock('@/kit/browser/reload')

/** The draft of a thread, after a reload that found this value. */
async function reloadWith(kept: unknown) {
  // The manager restores its drafts while it is being imported, so the old module must be dropped
  // and the kept value set before the import.
  vi.resetModules()
  // The trip through JSON loses undefined fields, as text storage would.
  vi.mocked(keepOverReload).mockReturnValue(JSON.parse(JSON.stringify(kept)))
  const { getEditor } = await import('./editorMgr')
  return getEditor(EditorType.Post)
}

const contents = [
  { type: 'text', data: '正文' },
  { type: 'vote', voteId: 'v1', voteCover: '', title: '去哪儿' },
]
const written = { ...new CPostEditor(), title: '标题', contents, star: '4.5' }
const withThread = (fields: object) => ({ drafts: { [EditorType.Post]: { ...written, ...fields } } })

it('brings a draft back, with the one that waits behind it', async () => {
  const draft = await reloadWith(withThread({ isEdit: true, waiting: { ...written, title: '新帖' } }))
  expect(draft).toMatchObject({ isEdit: true, title: '标题', contents })
  draft.clear()
  expect(draft.title).toBe('新帖')
})

// One bad field rejects the whole draft: a circleName of 5 also costs the good title.
it.each([
  ['a text', 'drafts'],
  ['no drafts', {}],
  ['a draft that is none', { drafts: { [EditorType.Post]: 'text' } }],
  ['contents that are no list', withThread({ contents: 'text' })],
  ['an item without its text', withThread({ contents: [{ type: 'text' }] })],
  ['an unknown item', withThread({ contents: [{ type: 'table' }] })],
  ['a number for a text', withThread({ circleName: 5 })],
  ['no area', withThread({ area: null })],
  ['another kind', withThread({ type: EditorType.Video })],
  ['a value in place of a method', withThread({ publish: 1 })],
  ['a number for the collection that was joined', withThread({ occasion: { activityId: 5 } })],
  ['a broken draft that waits', withThread({ waiting: { contents: 5 } })],
])('begins anew after %s', async (_, kept) => {
  expect({ ...(await reloadWith(kept)) }).toEqual({ ...new CPostEditor() })
})

it('still knows of an item that may be published when the next reload comes before the user is back', async () => {
  await reloadWith({ ...withThread({ loss: 'unread' }), author: 'a' })
  // Earlier imports called the mock too, so the last call belongs to this one. Its second argument
  // builds the value to keep.
  const keeping = vi.mocked(keepOverReload).mock.calls.findLast(([key]) => key === 'drafts')!
  expect(keeping[1]()).toMatchObject({ author: 'a', drafts: { [EditorType.Post]: { loss: 'unread' } } })
})
