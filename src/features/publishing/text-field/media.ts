import { type EditorState, TextSelection, type Transaction } from 'prosemirror-state'
import { type Medium, toMedium } from './document'

/** Puts a medium behind the caret and the caret behind the medium. */
export function insertMedium({ tr: change, selection }: EditorState, medium: Medium): Transaction {
  const caret = selection.to
  change.split(caret).insert(caret + 1, toMedium(medium))
  return change.setSelection(TextSelection.create(change.doc, caret + 3)).scrollIntoView()
}

/** Takes a medium out, and the empty line that it leaves. */
export function removeMedium({ tr: change }: EditorState, position: number): Transaction {
  change.delete(position, position + 1)
  const { nodeBefore, nodeAfter } = change.doc.resolve(position)
  return nodeBefore?.childCount && nodeAfter?.childCount ? change : change.join(position)
}
