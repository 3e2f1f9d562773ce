import { host } from '#host'
import { markLostPictures } from './browser/lostPictures'
import { followTaps } from './browser/taps'
import { followZoom } from './browser/zoom'
import { followEscape } from './overlays/layers'
import type { Query } from './pages/address'
import { followFocus } from './pages/focus'
import { readAddress } from './pages/history'
import { followKeyboard } from './pages/keyboard'
import { startPages } from './pages/moves'
import { findRoute } from './pages/registry'
import { coverPages } from './pages/stack'
import { safely } from './safely'

export { closeSplash, isSplashShown } from './browser/splash'

export interface ShowOptions {
  /** The page that the app was opened with, as the address names it, without a leading "/" */
  path: string
  query: Query
}

const launch = appEvent()
const show = appEvent<[ShowOptions]>()
const hide = appEvent()
const leave = appEvent()
const resume = appEvent()
const newIntent = appEvent()

export const onAppLaunch = launch.on
/** The app is in the foreground: at the start and after each return. */
export const onAppShow = show.on
export const onAppHide = hide.on
/** The app is being closed, though it may come back as it was. */
export const onAppLeave = leave.on
/** The app is back in the foreground. */
export const onAppResume = resume.on
/** A link has opened the running app. */
export const onNewIntent = newIntent.on

/** Begins the life of the app, once it is mounted. */
export function startApp() {
  const { route, options } = readAddress()
  const opened = { path: route && findRoute(route) ? route : findRoute(''), query: options }
  void startPages()
  launch.send()
  show.send(opened)
  followForeground(opened)
  followKeyboard()
  followTaps()
  followFocus()
  addEventListener('keydown', ({ key }) => key === 'Tab' && requestAnimationFrame(uncoverFocus))
  followEscape()
  followZoom()
  markLostPictures()
  // @ts-expect-error: the package, with which a mouse plays the finger, brings no types
  if (!('ontouchstart' in window)) void import('@vant/touch-emulator')
}

/** Phones have no such key, so what it needs comes with the first Tab. Without it the control may stay under a bar. */
const uncoverFocus = () => import('./pages/uncover').then(({ uncoverFocus }) => uncoverFocus()).catch(() => {})

function followForeground(opened: ShowOptions) {
  let uncover = () => {}
  addEventListener('pagehide', () => leave.send())
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) {
      uncover = coverPages()
      hide.send()
    } else {
      show.send(opened)
      resume.send()
      uncover()
    }
  })
}

function appEvent<Details extends unknown[] = []>() {
  const listeners = new Set<(...details: Details) => void>()
  return {
    /** Answers a function that ends the listening. */
    on(listener: (...details: Details) => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    send: (...details: Details) => {
      for (const listener of listeners) safely(() => listener(...details))
    },
  }
}

let link = takeStartLink()
let kind = kindOf(link)

/** "?open=" before the "#" holds a link that starts the app. It goes from the address, so that a reload doesn't repeat it. */
function takeStartLink() {
  const address = new URL(location.href)
  const text = address.searchParams.get('open') ?? ''
  address.searchParams.delete('open')
  if (text) history.replaceState(history.state, '', address)
  return text
}

function kindOf(text: string): 'launcher' | 'scheme' | 'link' {
  if (!text) return 'launcher'
  return text.startsWith('http') ? 'link' : 'scheme'
}

/** The link that opened the app. It is handed out once. */
export function launchArguments(): string {
  const text = link
  link = ''
  return text
}

/** How the app was opened last */
export const launchKind = () => kind

// A shell that runs the app in its web view reports a link with this event.
addEventListener('newintent', (event) => {
  link = String((event as CustomEvent).detail)
  kind = kindOf(link)
  newIntent.send()
})

export const quitApp = () => host.quit()

export const restartApp = () => location.replace(import.meta.env.BASE_URL)
