import { ask } from '@/kit/overlays'
import { back, onLeave } from '@/kit/pages'

/** The way out of a form in which the user has changed something asks first. */
export function askBeforeLeaving(isChanged: () => boolean, question = '确认放弃已填写的内容？') {
  onLeave((goHome) => {
    if (!isChanged()) return false
    void leave(goHome)
    return true
  })

  async function leave(go: () => unknown = back) {
    if (await ask(question)) await go()
  }
}
