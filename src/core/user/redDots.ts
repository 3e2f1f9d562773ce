import { requestBody } from '@/core/client/requests'
import { hideTabDot, showTabDot, stack } from '@/kit/pages'

export const HOME_TAB = 0
export const MY_TAB = 3

/** Asks the server which of the other tabs have something new. */
export async function refreshRedDots() {
  const prompts = await requestBody('heartBeat', {}, { canWait: true })
  if (!prompts) return
  whetherRed(HOME_TAB, prompts.prompt_index === 1)
  markMyTab(prompts.prompt_my === 1)
}

export const whetherRed = (tab: number, hasNews: boolean) => (hasNews ? showTabDot(tab) : hideTabDot(tab))

/** Her own tab shows by itself what is new, so a late answer leaves it without a dot once she is there. */
export const markMyTab = (hasNews: boolean) => whetherRed(MY_TAB, hasNews && stack()[0]?.route !== 'pages/my/my')
