import { onPhoneUserShow } from '@/core/session/currentUser'
import { userInfo } from '@/core/session/userInfo'
import { onShow } from '@/kit/pages'

/** When a record or a list loads. Without any of these it does so at once, for whoever uses the app. */
export interface LoadTimes {
  /** false: the screen asks for the first load itself. */
  auto?: boolean
  /**
   * The level that the user needs, one of USER_AUTH. Others are sent to the login, and leave if they return without.
   * VISTOR takes everybody. For another user it loads once she sees the page.
   */
  needs?: number
  /** Loads anew each time the user comes to see the page. */
  everyShow?: boolean
  /**
   * The user fills it in, or something that shows with it. It then stays, with its page, for the visitor who stands in
   * when her session is lost, so that she finds it after the next login; another account gets its own.
   */
  isForm?: boolean
}

/**
 * Runs `first` when a user sees the page for the first time, and `again` when she comes back, if the times ask for it or
 * the load has failed: it may have ended her session, and she has signed in anew.
 */
export function onLoadTime(
  first: () => void,
  again: () => void,
  { needs, everyShow, isForm }: LoadTimes,
  hasFailed = () => false,
) {
  if (needs === undefined) return onShow(again)
  let loadedFor: string | undefined
  onPhoneUserShow(
    () => {
      const isKnown = loadedFor === userInfo.getUid
      loadedFor = userInfo.getUid
      if (!isKnown) first()
      else if (everyShow || hasFailed()) again()
    },
    { level: needs, isForm },
  )
}
