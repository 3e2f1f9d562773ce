/*
 * Controls copy, paste and drop in the text field. Copying remembers the slice beside its plain
 * text; pasting the same text again brings back that slice with its media, and other text becomes
 * plain lines.
 */
import { Fragment, Slice } from 'prosemirror-model'
import { Plugin } from 'prosemirror-state'
import { toLines } from './document'

/** Only text comes in from outside. Media come back if they were copied here. */
export function clipboard() {
  let copied: { text: string; slice: Slice } | undefined

  return new Plugin({
    props: {
      clipboardTextSerializer(slice) {
        const text = slice.content.textBetween(0, slice.content.size, '\n')
        copied = { text, slice }
        return text
      },
      handlePaste(view, event) {
        const text = event.clipboardData?.getData('text/plain') ?? ''
        const slice = text === copied?.text ? copied.slice : new Slice(Fragment.from(toLines(text)), 1, 1)
        if (text) view.dispatch(view.state.tr.replaceSelection(slice).scrollIntoView())
        // Claims the event even without text, so ProseMirror's own paste never runs.
        return true
      },
      handleDrop: (_view, _event, _slice, isMoveInside) => !isMoveInside,
    },
  })
}
