import { history } from 'prosemirror-history'
import { EditorState, Selection } from 'prosemirror-state'
import { EditorView, type NodeViewConstructor } from 'prosemirror-view'
import { h, render } from 'vue'
import type { EditorContentItem } from '../drafts/contentBlocks'
import { clipboard } from './clipboard'
import { Composition } from './composition'
import { lengthOf, type Medium, mediumOf, toDocument, toItems } from './document'
import { keys, softKeys } from './keyboard'
import MediumFigure from './MediumFigure.vue'
import { insertMedium, removeMedium } from './media'

export interface FieldOptions {
  placeholder?: string
  /** Of the text; 0 or none: no limit */
  maxLength?: number
}

interface FieldEvents {
  input: [items: EditorContentItem[]]
  focus: []
  blur: []
}

type Emit = <Event extends keyof FieldEvents>(event: Event, ...details: FieldEvents[Event]) => void

/** The text field: text with pictures, videos and votes on lines of their own. */
export class FieldView {
  private readonly view: EditorView
  private readonly composition = new Composition(() => {
    this.keepLimit()
    this.tellInput()
  })
  /** The last state within the limit */
  private fitting = begin([])

  constructor(
    place: HTMLElement,
    private readonly options: FieldOptions,
    private readonly emit: Emit,
  ) {
    this.view = new EditorView(place, {
      state: this.fitting,
      plugins: [softKeys, clipboard(), this.composition.plugin],
      nodeViews: { medium: drawMedium },
      attributes: ({ doc }) => ({
        role: 'textbox',
        'aria-label': '正文',
        'aria-multiline': 'true',
        'aria-placeholder': lengthOf(doc) ? '' : (options.placeholder ?? ''),
      }),
      handleDOMEvents: { focus: () => emit('focus'), blur: () => emit('blur') },
      dispatchTransaction: (change) => {
        this.view.updateState(this.view.state.apply(change))
        this.keepLimit()
        if (change.docChanged) this.tellInput()
      },
    })
  }

  /** Begins with these contents and forgets what can be undone. */
  fill(items: EditorContentItem[]) {
    this.show(begin(items))
  }

  /** Puts a medium behind the last caret, wherever the focus is now. The limit doesn't refuse it. */
  insert(medium: Medium) {
    const { state } = this.view
    this.show(state.apply(insertMedium(state, medium)))
    this.tellInput()
    this.showMediumAt(state.selection.to + 1)
  }

  focus() {
    this.view.focus()
  }

  blur() {
    this.view.dom.blur()
  }

  /** Scrolls to the line that is being written. */
  showCaret() {
    if (this.view.hasFocus()) this.view.dispatch(this.view.state.tr.scrollIntoView())
  }

  /** To be called when an option has changed. */
  refresh() {
    this.view.updateState(this.view.state)
  }

  destroy() {
    this.composition.stop()
    this.view.destroy()
  }

  private show(state: EditorState) {
    this.fitting = state
    this.view.updateState(state)
  }

  /** The view scrolls by itself only while it has the focus. A picture has its height only once it has loaded. */
  private showMediumAt(position: number) {
    const medium = this.view.nodeDOM(position)
    if (!(medium instanceof Element)) return
    const scroll = () => medium.firstElementChild?.scrollIntoView({ block: 'nearest' })
    medium.addEventListener('load', scroll, { capture: true, once: true })
    scroll()
  }

  /** Takes back what made the text too long. A word still being composed has more letters than it will have characters. */
  private keepLimit() {
    if (this.composition.isRunning) return
    const length = lengthOf(this.view.state.doc)
    const limit = this.options.maxLength || Number.POSITIVE_INFINITY
    if (length > Math.max(limit, lengthOf(this.fitting.doc))) this.view.updateState(this.fitting)
    else this.fitting = this.view.state
  }

  private tellInput() {
    this.emit('input', toItems(this.view.state.doc))
  }
}

function begin(items: EditorContentItem[]) {
  const doc = toDocument(items)
  return EditorState.create({ doc, plugins: [history(), keys], selection: Selection.atEnd(doc) })
}

const drawMedium: NodeViewConstructor = (node, view, getPosition) => {
  const dom = document.createElement('div')
  const onRemove = () => view.dispatch(removeMedium(view.state, getPosition()!))
  render(h(MediumFigure, { medium: mediumOf(node), onRemove }), dom)
  return { dom, stopEvent: () => true, ignoreMutation: () => true, destroy: () => render(null, dom) }
}
