/** What the page around the web edition provides. */
declare function makeCallback(encodedAddress: string): string
declare function wxLoginWrap(scope: string, callback: string): void
declare const kssrc: string

/** Leaves for the authorisation page of WeChat, which sends the user back to the address with a one-time code. */
export function forceWxLogin(returnAddress: string) {
  wxLoginWrap('snsapi_userinfo', makeCallback(encodeURIComponent(returnAddress)))
}

export const hostPageAddress = () => kssrc

export function loadAddress(url: string) {
  if (/^https?:/i.test(url)) location.assign(url)
}

const TRY_TIME = 2000

/**
 * Opens an app's address in a hidden frame, so that a phone without that app shows no error. The page's content security
 * policy has to let frames open that scheme.
 */
export function tryAppAddress(url: string) {
  const frame = Object.assign(document.createElement('iframe'), { hidden: true, src: url })
  document.body.append(frame)
  setTimeout(() => frame.remove(), TRY_TIME)
}
