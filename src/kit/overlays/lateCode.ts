import { fetchCode } from '../browser/fetchCode'
import { reopenApp } from '../browser/reload'
import { ask } from './modal'
import { hideLoading, showLoading, toast } from './notices'

/** Imports the code that a tap needs. Nothing when it can't be had, which the user is told. */
export async function fetchForTap<Module>(load: () => Promise<Module>): Promise<Module | undefined> {
  const endLoading = showThatItLoads()
  try {
    return await fetchCode(load)
  } catch (error) {
    reportError(error)
    void tellMissing()
  } finally {
    endLoading()
  }
}

const NOTICEABLE_MS = 200

/** Until the returned function is called, so that a tap isn't taken for lost. */
export function showThatItLoads() {
  let isShown = false
  const timer = setTimeout(() => {
    isShown = true
    showLoading()
  }, NOTICEABLE_MS)
  return () => {
    clearTimeout(timer)
    if (isShown) hideLoading()
  }
}

/** Where the server answers and the code still doesn't come, only a fresh start brings it. */
export async function tellMissing() {
  if (!(await reopenApp(() => ask('加载失败，需要重新打开应用', '重新打开')))) toast({ title: '加载失败，请重试' })
}
