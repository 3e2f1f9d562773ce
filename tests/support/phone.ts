import type { Browser, BrowserContextOptions } from 'playwright-core'
import { preview } from 'vite'
import { sign } from '../../demo/frame/sign.ts'
import { command } from '../../src/core/server/command.ts'
import { md5 } from '../../src/kit/io/md5.ts'

export type Storage = Record<string, unknown>

/** Serves a built app with a demo back end of its own. */
export async function serve(outDir: string) {
  const address = { host: '127.0.0.1', port: 0, open: false }
  const server = await preview({ preview: address, build: { outDir }, logLevel: 'error' })
  return { origin: server.resolvedUrls!.local[0]!.replace(/\/$/, ''), close: () => server.close() }
}

/** A new phone, which holds nothing but `storage`. */
export function newPhone(browser: Browser, origin: string, storage: Storage = {}, options: BrowserContextOptions = {}) {
  const localStorage = Object.entries(storage).map(([name, value]) => ({ name, value: JSON.stringify(value) }))
  return browser.newContext({
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    reducedMotion: 'reduce',
    // All others count as refused. Unasked, one Chromium refuses the location and another leaves the question open.
    permissions: ['clipboard-write'],
    storageState: { cookies: [], origins: [{ origin, localStorage }] },
    ...options,
  })
}

/** What the phone of a person of the demo holds after a login. */
export async function signIn(origin: string, phone = '13800000001'): Promise<Storage> {
  const data = { phone, password: md5('velmora123') }
  const response = await fetch(`${origin}/api/${command('loginByPwd')}`, {
    method: 'POST',
    body: JSON.stringify({ platform: 1, common: { token: 'empty', sign: sign(data, 'empty') }, data }),
  })
  const { uid, token } = (await response.json()).body
  return { userInfo: { currUsr: uid, users: [{ uid, token }], skinStyle: 'bright' } }
}
