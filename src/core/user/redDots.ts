import { requestBody } from '@/core/client/requests'
import { hideTabDot, showTabDot } from '@/kit/pages'

export const HOME_TAB = 0
export const MY_TAB = 3

/** Asks the server which of the other tabs have something new. */
export async function refreshRedDots() {
  const prompts = await requestBody('heartBeat', {}, { canWait: true })
  if (!prompts) return
  whetherRed(HOME_TAB, prompts.prompt_index === 1)
  whetherRed(MY_TAB, prompts.prompt_my === 1)
}

export const whetherRed = (tab: number, hasNews: boolean) => (hasNews ? showTabDot(tab) : hideTabDot(tab))
