import { sendKitEvent } from '../events'
import { systemInfo } from '../phone/device'

/** A phone's keyboard covers the window without changing its size: the pages end above it, with the field in view. */
export function followKeyboard() {
  let height = 0
  visualViewport?.addEventListener('resize', () => {
    const { height: seen, scale } = visualViewport!
    const covered = scale > 1 ? 0 : Math.round(document.documentElement.clientHeight - seen)
    if (covered === height) return
    height = covered
    document.body.style.height = covered ? `${seen}px` : ''
    scrollTo(0, 0) // the browser may have pushed the whole window up
    document.activeElement?.scrollIntoView({ block: 'nearest' })
    sendKitEvent('keyboardHeight', covered)
  })
  addEventListener('resize', () => {
    const { windowWidth, windowHeight } = systemInfo()
    sendKitEvent('resize', { windowWidth, windowHeight })
  })
}
