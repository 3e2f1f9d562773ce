import { ask } from '@/kit/overlays'
import { back, onBackPress } from '@/kit/pages'

/** Back out of a form in which the user has changed something asks first. */
export function askBeforeLeaving(isChanged: () => boolean, question = '确认放弃已填写的内容？') {
  onBackPress(() => {
    if (!isChanged()) return false
    void leave()
    return true
  })

  async function leave() {
    if (await ask(question)) await back()
  }
}
