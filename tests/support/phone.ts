import type { Browser, BrowserContextOptions } from 'playwright-core'
import { preview } from 'vite'
import { sign } from '../../demo/frame/sign.ts'
import { command } from '../../src/core/server/command.ts'
import type { BodyOf, CommandName, DataOf } from '../../src/core/server/contract.ts'
import { md5 } from '../../src/kit/io/md5.ts'

export type Storage = Record<string, unknown>

/** Serves a built app with a demo back end of its own. */
export async function serve(outDir: string) {
  const address = { host: '127.0.0.1', port: 0, open: false }
  const server = await preview({ preview: address, build: { outDir }, logLevel: 'error' })
  const origin = server.resolvedUrls!.local[0]!.replace(/\/$/, '')
  // The demo takes seconds to load on a busy machine, which must not count against the first test's time limits.
  await fetch(`${origin}/ver_check`)
  return { origin, close: () => server.close() }
}

/** A new phone, which holds nothing but `storage`. */
export async function newPhone(
  browser: Browser,
  origin: string,
  storage: Storage = {},
  options: BrowserContextOptions = {},
) {
  const phone = await browser.newContext({
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    reducedMotion: 'reduce',
    // All others count as refused. Unasked, one Chromium refuses the location and another leaves the question open.
    permissions: ['clipboard-write'],
    ...options,
  })
  await phone.addInitScript(spaceTaps)
  await phone.addInitScript(fillStorage, { origin, storage })
  return phone
}

/**
 * Runs in the page. A test taps faster than a finger could, and the app would take that for double taps: it sees all taps
 * a second apart. Only the second one of a `dblclick()` comes too soon, however slow the machine is.
 */
function spaceTaps() {
  let delay = 0
  let pointer = ''
  const space = (tap: MouseEvent) => {
    if (pointer === 'mouse' && tap.detail > 1) return
    delay += 1000
    Object.defineProperty(tap, 'timeStamp', { value: tap.timeStamp + delay })
  }
  addEventListener('pointerdown', ({ pointerType }) => (pointer = pointerType), { capture: true })
  addEventListener('mousedown', space, { capture: true })
  addEventListener('click', space, { capture: true })
}

/**
 * Runs in every page before the app, and fills the storage in the first one. The option `storageState` would open a
 * page of its own for that, which takes as long as all else that a new phone needs.
 */
function fillStorage({ origin, storage }: { origin: string; storage: Storage }) {
  if (window.origin !== origin || document.cookie) return
  // biome-ignore lint/suspicious/noDocumentCookie: an init script can't wait for the cookie store
  document.cookie = 'filled=1; path=/'
  for (const [name, value] of Object.entries(storage)) localStorage.setItem(name, JSON.stringify(value))
}

/** Asks the demo directly, beside the app, and gives the body of its answer. */
export async function sendCommand<Name extends CommandName>(
  origin: string,
  name: Name,
  data: DataOf<Name>,
  token = 'empty',
): Promise<BodyOf<Name>> {
  const response = await fetch(`${origin}/api/${command(name)}`, {
    method: 'POST',
    body: JSON.stringify({ platform: 1, common: { token, sign: sign(data, token) }, data }),
  })
  return (await response.json()).body
}

export const logIn = (origin: string, phone = '13800000001') =>
  sendCommand(origin, 'loginByPwd', { phone, password: md5('velmora123') })

/** What the phone of a person of the demo holds after a login. */
export async function signIn(origin: string, phone?: string): Promise<Storage> {
  const { uid, token } = await logIn(origin, phone)
  return { userInfo: { currUsr: uid, users: [{ uid, token }], skinStyle: 'bright' } }
}
