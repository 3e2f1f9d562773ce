import { ask } from '@/kit/overlays'
import { back, onLeave } from '@/kit/pages'

/** Whether the user gives up what she has filled in */
export const askToGiveUp = async () => Boolean(await ask('确认放弃已填写的内容？'))

/**
 * The way out of a form in which the user has changed something asks first. A screen with a way back of its own asks there
 * by the function that this answers.
 */
export function askBeforeLeaving(isChanged: () => boolean) {
  const mayLeave = async () => !isChanged() || askToGiveUp()

  async function leave(go: () => unknown = back) {
    if (await mayLeave()) await go()
  }

  onLeave((goHome) => {
    if (!isChanged()) return false
    void leave(goHome)
    return true
  })
  return mayLeave
}
