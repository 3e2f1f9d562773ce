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
