import { sendKitEvent } from '../events'
import { systemInfo } from '../phone/device'

/** The height of an enlarged page is known to so many px. */
const ROUNDING = 5

/** A phone's keyboard covers the window without changing its size: the pages end above it, with the field in view. */
export function followKeyboard() {
  let height = 0
  visualViewport?.addEventListener('resize', () => {
    const { height: part, scale } = visualViewport!
    const seen = part * scale
    const covered = Math.round(document.documentElement.clientHeight - seen)
    if (Math.abs(covered - height) <= (scale > 1 ? ROUNDING : 0)) return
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
