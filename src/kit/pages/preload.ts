import { type RouteName, registry } from './registry'

const PAUSE = 3000

const preloaded = new Set<string>()

/** Fetches the screens to which a page probably leads, one by one, when the page itself has got what it needs. */
export async function preloadAfter(route: RouteName) {
  const folders: string[] = (registry.preload[route] ?? []).filter((folder) => !preloaded.has(folder))
  if (!folders.length) return
  for (const folder of folders) preloaded.add(folder)
  await new Promise((resolve) => setTimeout(resolve, PAUSE))
  for (const [name, { screen }] of Object.entries(registry.pages)) {
    if (!folders.includes(name.split('/')[0]!)) continue
    await idle()
    await screen().catch(() => {}) // it's fetched again when it opens
  }
}

/** Fetches the screen of a route that will soon open. */
export const preload = (route: RouteName) => registry.pages[route]?.screen().catch(() => {})

/** Fetches the screen that the next tap probably opens, when the browser has nothing else to do. */
export const preloadWhenIdle = (route: RouteName) => idle().then(() => preload(route))

const idle = () => new Promise<unknown>((resolve) => (window.requestIdleCallback ?? setTimeout)(resolve))
