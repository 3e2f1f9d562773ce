/** Marks pictures that can't be loaded, for the styles to leave their place empty. */
export function markLostPictures() {
  for (const outcome of ['load', 'error']) {
    const mark = ({ target }: Event) => {
      if (target instanceof HTMLImageElement) target.toggleAttribute('data-lost', outcome === 'error')
    }
    document.addEventListener(outcome, mark, { capture: true })
  }
}
