import { chainCommands, deleteSelection, joinBackward, joinForward, splitBlock } from 'prosemirror-commands'
import { redo, undo } from 'prosemirror-history'
import { keymap } from 'prosemirror-keymap'
import { type Command, Plugin } from 'prosemirror-state'

const Backspace = chainCommands(deleteSelection, joinBackward)
const Delete = chainCommands(deleteSelection, joinForward)

export const keys = keymap({ Enter: splitBlock, Backspace, Delete, 'Mod-z': undo, 'Mod-y': redo, 'Shift-Mod-z': redo })

const START_OF_TEXT = 1

/** At the very start the browser would delete forwards. */
const softBackspace: Command = (state, dispatch, view) =>
  Backspace(state, dispatch, view) || state.selection.to === START_OF_TEXT

/** By the input type of the change that a keyboard asks for */
const commands: Partial<Record<string, Command>> = {
  deleteContentBackward: softBackspace,
  deleteWordBackward: softBackspace,
  deleteSoftLineBackward: softBackspace,
  deleteContentForward: Delete,
  historyUndo: (state, dispatch) => undo(state, dispatch) || true,
}

/**
 * Keyboards on the screen send no keys but ask for a change. Left to the browser, a Backspace behind a picture would also
 * join the lines around it.
 */
export const softKeys = new Plugin({
  props: {
    handleDOMEvents: {
      beforeinput(view, event) {
        const command = commands[event.inputType]
        if (command?.(view.state, view.dispatch, view)) event.preventDefault()
        // This keeps the view from its own handling for Android, which comes late and mixes up quick keys.
        return Boolean(command)
      },
    },
  },
})
