/*
 * Plays the update dialogs through a mounted OverlayHost, with the network, the file addresses and
 * location.replace replaced. Each test sets the answer of the version server, taps buttons by
 * their text, and watches which overlay is on top and whether the app leaves for another address.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type App, createApp } from 'vue'
import { closeTopLayer } from '@/kit/overlays'
import OverlayHost from '@/kit/overlays/OverlayHost.vue'
import { shown } from '@/kit/overlays/shown'
import { settings } from '@/settings'
import { checkUpdate, requestUpdateInfo } from './appUpdater'

const INSTALLED = 53
const OFFER = '好消息！我们有新的版本可以更新啦！'
const STORE = 'itms-apps://store'
const PACKAGE = 'https://files/package'
/**
 * By default the app itself is current and the resources are one version ahead, 54 against 53;
 * tests change single fields.
 */
const NEWEST = {
  is_there_new_version: 0,
  is_force_update: 0,
  update_url: STORE,
  resource_latest_version: INSTALLED + 1,
  resource_update_url: PACKAGE,
}

const algorithm = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' }
const { privateKey, publicKey } = await crypto.subtle.generateKey(algorithm, true, ['sign', 'verify'])
const signature = await crypto.subtle.sign(algorithm, privateKey, new TextEncoder().encode('screens'))
// The signature check really runs, against a key pair made for this run, so the public half must
// stand in the settings.
settings.packageKey = btoa(String.fromCharCode(...new Uint8Array(await crypto.subtle.exportKey('spki', publicKey))))

let app: App
/** The network and the phone's temporary files, by address */
let replies: Record<string, () => Response>
/**
 * Ending and restarting the app both show as a replaced location, '/closed.html' for the end and
 * '/' for the restart.
 */
const leave = vi.spyOn(location, 'replace').mockImplementation(() => {})

beforeEach(() => {
  leave.mockClear()
  history.replaceState(null, '', '?device=android')
  replies = { [PACKAGE]: () => new Response('screens'), [`${PACKAGE}.sig`]: () => new Response(signature) }
  // An address without a reply throws inside the async function, which rejects like a failed
  // request. The part after "#" is cut off before the lookup.
  vi.stubGlobal('fetch', async (url: string) => replies[url.replace(/#.*/, '')]!())
  // Keeps the file under its new address so that a later fetch can read it. Every call adds an
  // entry, so the count in the address doesn't repeat within a test.
  vi.spyOn(URL, 'createObjectURL').mockImplementation((file) => {
    const address = `blob:${Object.keys(replies).length}`
    replies[address] = () => new Response(file as Blob)
    return address
  })
  app = createApp(OverlayHost)
  app.mount(document.body.appendChild(document.createElement('div')))
})
afterEach(() => {
  // Loops over a copy, because closing an overlay may change the list.
  for (const overlay of [...shown]) overlay.close()
  app.unmount()
})

const shows = (text: string) => vi.waitFor(() => expect(JSON.stringify(shown.at(-1)?.props)).toContain(text))
const leavesFor = (address: string) => vi.waitFor(() => expect(leave).toHaveBeenCalledExactlyOnceWith(address))
const buttons = (text: string) =>
  [...document.querySelectorAll('button')].filter((one) => one.textContent.trim() === text)
/**
 * While no such button is there, the click throws and waitFor tries again. The last match is
 * taken, which is the one in the newest dialog.
 */
const tap = (text: string) => vi.waitFor(() => buttons(text).at(-1)!.click())

async function start(changes: Partial<typeof NEWEST> = {}) {
  replies[settings.versionUrl] = () => new Response(JSON.stringify({ body: { ...NEWEST, ...changes } }))
  expect(await requestUpdateInfo()).toBe(true)
  return checkUpdate(INSTALLED)
}

// The first reply throws, as a lost connection would; the second arrives, but with a status other
// than 200.
it.each([
  ['no answer', () => expect.unreachable('offline')],
  ['an error', () => new Response('Down', { status: 500 })],
])('ends the app after %s of the version server', async (_, reply) => {
  replies[settings.versionUrl] = reply
  expect(await requestUpdateInfo()).toBe(false)
  await shows('获取更新失败，请检查网络')
  expect(leave).not.toHaveBeenCalled()
  await tap('确认')
  await leavesFor('/closed.html')
})

it('shows the store before it ends the app', async () => {
  await start({ is_there_new_version: 1 })
  await tap('确认')
  await shows(STORE)
  // openUrlAndWait is still pending while the store is open, so the app must not have ended yet.
  expect(leave).not.toHaveBeenCalled()
  closeTopLayer()
  await leavesFor('/closed.html')
})

it('brings the dialog of a forced update back on an iPhone, each time after the store', async () => {
  history.replaceState(null, '', '?device=ios')
  await start({ is_there_new_version: 1, is_force_update: 1 })
  // Two rounds show that the dialog which came back leads to the store and returns just as the
  // first did.
  for (const _ of [1, 2]) {
    closeTopLayer() // the back key doesn't get past it
    await shows(OFFER)
    await tap('确认')
    await shows(STORE)
    closeTopLayer()
    await shows(OFFER)
  }
  expect(leave).not.toHaveBeenCalled()
})

// Declining goes on to the resources: 54 is above 53 and the package matches its signature, so it
// gets installed.
it('installs newer resources when the user declines the new version, and restarts', async () => {
  await start({ is_there_new_version: 1 })
  await tap('取消')
  await tap('安装成功')
  await leavesFor('/')
})

// The first case stops before any download, as 53 isn't above 53. The other two download a package
// and reject it, by its status or by its signature.
it.each([
  ['has the installed version', INSTALLED, () => new Response('screens')],
  ['is missing', INSTALLED + 1, () => new Response('screens', { status: 404 })],
  ['was changed after it was signed', INSTALLED + 1, () => new Response('other screens')],
])('installs no package that %s', async (_, version, reply) => {
  replies[PACKAGE] = reply
  await start({ resource_latest_version: version })
  expect(shown).toEqual([])
  expect(leave).not.toHaveBeenCalled()
})
