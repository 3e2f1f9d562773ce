import { requestBody } from '@/core/server/client'
import { hideTabDot, showTabDot } from '@/kit/pages'

export const HOME_TAB = 0
export const MY_TAB = 3

/** Asks the server which of the other tabs have something new. */
export async function refreshRedDots() {
  const prompts = await requestBody('heartBeat', {})
  if (!prompts) return
  whetherRed(HOME_TAB, prompts.prompt_index)
  whetherRed(MY_TAB, prompts.prompt_my)
}

export const whetherRed = (tab: number, prompt: number) => (prompt === 1 ? showTabDot(tab) : hideTabDot(tab))
