import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { text } from '@/kit/check'
import { back, isRegistered, replace, stack, topRoute } from '@/kit/pages'
import { writeAddress } from '@/kit/pages/address'

/** The route stands without its leading "/". */
export const isCurPage = (route: string) => topRoute() === route

/** The address of the page on top, as it was opened. */
export function getCurrPageUrl(): string {
  const page = stack().at(-1)
  return page ? writeAddress(page) : ''
}

/** The page that opened an editor, by the address that it left; '' stands for the page below. */
export function editBackUrl() {
  const url = getTemporaryConfig('editBackUrl')
  return stack().length > 1 && text(url) && url && isRegistered(url) ? url : ''
}

/** Leaves an editor for the page that opened it. */
export function editBack(): Promise<void> {
  const url = editBackUrl()
  return url ? replace(url) : back()
}

const currentRoute = () => `/${topRoute()}`

/** Remembers the page on top as the one to come back to. */
export const setCurAsLastPage = () => commitTemporaryConfig('lastStorePage', currentRoute())

export const getBackPageRoute = () => getTemporaryConfig('lastStorePage') ?? currentRoute()

/** Goes back to the remembered page, or one page where it is no longer open. */
export function gotoLastStorePageRoute(): Promise<void> {
  const pagesBelow = stack().slice(0, -1).reverse()
  const distance = pagesBelow.findIndex(({ route }) => `/${route}` === getBackPageRoute())
  return back(Math.max(distance, 0) + 1)
}
