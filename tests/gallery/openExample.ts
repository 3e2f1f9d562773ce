import { isRegistered, push } from '@/kit/pages'

/** Opens a page of the gallery by the name of its file. The types know only the routes of the app. */
export function openExample(name: string) {
  const address = `/${name}`
  if (isRegistered(address)) void push(address)
}
