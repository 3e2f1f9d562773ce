import { Plugin } from 'prosemirror-state'

type Timer = ReturnType<typeof setTimeout>

/** Follows the words that an input method composes. `onEnd` runs when the last letters of a word are in the text. */
export class Composition {
  private timer?: Timer

  constructor(private readonly onEnd: () => void) {}

  get isRunning() {
    return this.timer !== undefined
  }

  readonly plugin = new Plugin({
    props: {
      handleDOMEvents: {
        compositionstart: (view) => {
          // After 5 quiet seconds the view would redraw the line on Android, which breaks the word off.
          const signOfLife = () => view.dispatchEvent(new CompositionEvent('compositionupdate'))
          this.wait(setInterval(signOfLife, 4000))
        },
        compositionend: () => this.wait(setTimeout(() => this.end())), // The next word may begin in the same turn.
      },
    },
  })

  stop() {
    clearTimeout(this.timer)
  }

  private wait(timer: Timer) {
    this.stop()
    this.timer = timer
  }

  private end() {
    this.timer = undefined
    this.onEnd()
  }
}
