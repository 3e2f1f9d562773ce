/*
 * Builds the app for production with settings of its own, serves the result from a plain file
 * server and tests it as users would get it. The demo server plays the backend on another origin.
 * Some tests read the built files; others open them in a browser, either bare or with a played
 * shell that answers the app's messages. The build and the server are made once, before the tests,
 * which share them.
 */
import { execFile } from 'node:child_process'
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import type { Page } from 'playwright-core'
import { type Connect, type PreviewServer, preview } from 'vite'
import { afterAll, expect, test } from 'vitest'
import { demoSettings } from '../demo/settings.ts'
import type { ShellMessage } from '../src/kit/shipped/bridge.ts'
import { goToTab } from './roads/steps.ts'
import { field, says, shownPage, tap } from './support/actions.ts'
import { serveApp } from './support/browser.ts'

const { newScreen, origin: server } = await serveApp()

const PARENT = '13800000001'
/**
 * The backend addresses point to the demo server, and the made-up schemes and links can be told
 * apart from the demo's values.
 */
const settings = {
  ...demoSettings,
  VITE_CONFIG_URL: `${server}/ver_check`,
  VITE_VERSION_URL: `${server}/cmd_get_version_info`,
  VITE_APK_URL: 'https://files.example/app.apk',
  VITE_APP_STORE_URL: 'itms-apps://store.example/app',
  VITE_APP_SCHEME: 'shipped',
  VITE_WECHAT_SCHEME: 'wxshipped',
  VITE_WECHAT_APP_ID: 'wxshipped',
  VITE_APP_MARKET_URL: 'https://market.example/app',
}

/**
 * A fresh folder for each run, so no files of an earlier build can be mistaken for this one's.
 */
const outDir = await mkdtemp(join(tmpdir(), 'shipped-'))
afterAll(() => rm(outDir, { recursive: true }))

/**
 * Settings are laid over the environment of the test run. NODE_ENV is set because the test runner
 * has its own value there, which the build would inherit. The arguments after the lone “--” go to
 * the build script and not to npm.
 */
const build = (env: object) =>
  promisify(execFile)('npm', ['run', 'build', '--ignore-scripts', '--', '--outDir', outDir], {
    env: { ...process.env, NODE_ENV: 'production', ...env },
  })
// Has to finish before the server starts and the tests read the folder.
await build(settings)

/**
 * Takes the policy from the document itself, so the test follows what is written there. If the
 * line is missing, this throws and no test of the file runs.
 */
const policy = (await readFile('README.md', 'utf8')).match(/^Content-Security-Policy: (.*)$/m)![1]!

// A plain file server as README.md asks for it, on another origin than the demo. Neither of them has https here.
const files = await preview({
  configFile: false,
  build: { outDir },
  preview: {
    host: '127.0.0.1',
    port: 0,
    headers: { 'Content-Security-Policy': policy.replaceAll('https:', 'http:') },
  },
  plugins: [{ name: 'lost-assets', configurePreviewServer: (server) => () => refuseLostAssets(server) }],
})
/**
 * Port 0 lets the system pick a free port, so the address is known only now. It ends in a slash,
 * which the tests rely on when they append a path.
 */
const site = files.resolvedUrls!.local[0]!
afterAll(() => files.close())

/** Comes after the files that are there, and before `index.html` in place of one that isn't. */
function refuseLostAssets({ middlewares }: PreviewServer) {
  // originalUrl is what the browser asked for, even if an earlier handler has rewritten url.
  middlewares.use(({ originalUrl }: Connect.IncomingMessage, response, next) => {
    if (originalUrl?.startsWith('/assets/')) response.writeHead(404).end()
    else next()
  })
}

/** Runs in the page: a shell that answers from a table, and hands each message to the test. */
function playShell(answers: Record<string, unknown>) {
  // The function is sent to the page as text, so it can use its argument and the page's globals
  // but nothing else from this module; ShellMessage is only a type.
  window.velmoraShell = {
    platform: 'android',
    system: 'Android 15',
    appSource: '3',
    installedApps: [],
    hasOneClickLogin: true,
    pushClientId: 'push',
    areNotificationsOn: true,
    postMessage(json) {
      const { id, name } = JSON.parse(json)
      // The id ties the answer to its question. A name that is not in the table is answered with
      // undefined.
      const detail: ShellMessage = { id, value: answers[name] }
      console.info(json)
      // A message without an id expects no answer. The timeout delivers the others after
      // postMessage() has returned, as a real bridge would.
      if (id) setTimeout(() => dispatchEvent(new CustomEvent('shellmessage', { detail })))
    },
  }
}

/** The answers of a shell that signs the parent in without a question */
const signsIn = {
  'oneClick.isAvailable': true,
  'oneClick.login': JSON.stringify({ code: '600000', token: `proof-of-${PARENT}` }),
}

/**
 * Start it together with goto(), as the tests do; a request sent before the wait began would be
 * missed.
 */
const versionRequest = async (page: Page) => (await page.waitForRequest(settings.VITE_VERSION_URL)).postDataJSON().data

test('a missing setting stops the build with its name', async () => {
  // When the command fails, execFile rejects with an error whose message includes the error
  // output, where the name of the setting is looked for.
  await expect(build({ ...settings, VITE_SIGN_JOINER: '' })).rejects.toThrow('Missing settings: VITE_SIGN_JOINER.')
})

test('it holds nothing of the emulator or the demo', async () => {
  const names = (await readdir(outDir, { recursive: true })).filter((name) => /\.(js|css|html)$/.test(name))
  const texts = await Promise.all(names.map((name) => readFile(join(outDir, name), 'utf8')))
  const traces =
    /1380000000\d|\/demo\/|emulator\.[a-z]+[A-Z]|手机会在这里|演示|download\.aspx|wx0123456789|id1000000000/g
  // Shows that the texts really come from this build; with an empty list the next check would pass
  // for nothing.
  expect(texts.join()).toContain(settings.VITE_CONFIG_URL)
  // With its g flag the pattern lists all traces found, so a failure shows each of them.
  expect(texts.join().match(traces)).toBeNull()
})

test('it opens its connection to the servers of the settings while the script loads', async () => {
  const page = await readFile(join(outDir, 'index.html'), 'utf8')
  // Compares the whole list: two settings share this origin, yet there must be a single link.
  expect(page.match(/<link rel="preconnect".*?>/g)).toEqual([`<link rel="preconnect" href="${server}" crossorigin>`])
})

test('in a browser it is the web edition, whatever phone the address asks for', async () => {
  const page = await newScreen()
  // The address asks for an iOS phone, and the version request must still report platform 0.
  const [asked] = await Promise.all([versionRequest(page), page.goto(`${site}?device=ios&appSource=6`)])
  expect(asked).toMatchObject({ platform: 0, param2: 0 })

  await tap(page, '密码登录')
  await field(page, '请输入手机号').fill(PARENT)
  await field(page, '请输入密码').fill('velmora123')
  await tap(page, '登录')
  await page.locator('.post').first().waitFor()
})

test('in a shell it is the phone app: one-click login, analytics and links go over the bridge', async () => {
  const page = await newScreen()
  const messages: string[] = []
  // Reads every info line as a message of the played shell, so an info line that isn't JSON would
  // break this listener.
  page.on('console', (line) => line.type() === 'info' && messages.push(JSON.parse(line.text()).name))
  await page.addInitScript(playShell, signsIn)
  const [asked] = await Promise.all([versionRequest(page), page.goto(site)])
  expect(asked).toMatchObject({ platform: 3, param2: 1 })

  await page.locator('.post').first().waitFor()
  // Plays the shell handing over a link while the app is open, then tells the document that its
  // visibility changed, without really hiding it.
  await page.evaluate(() => {
    dispatchEvent(new CustomEvent('newintent', { detail: 'shipped://mine/setting' }))
    document.dispatchEvent(new Event('visibilitychange'))
  })
  await says(page, '退出登录')
  // Other messages may come in between, and the order is not checked.
  expect(messages).toEqual(expect.arrayContaining(['oneClick.login', 'oneClick.closePage', 'trackEvent']))
})

test('the policy of README.md refuses nothing from the home tab to a goods but a script in the page', async () => {
  const page = await newScreen()
  const refused: string[] = []
  await page.exposeFunction('tellRefused', (what: string) => refused.push(what))
  // Listens before any script of the page runs, so refusals during loading are counted too.
  await page.addInitScript(() => {
    addEventListener('securitypolicyviolation', ({ effectiveDirective, blockedURI }) =>
      Object(window).tellRefused(`${effectiveDirective} ${blockedURI}`),
    )
  })
  await page.addInitScript(playShell, signsIn)
  await page.goto(site)
  await page.locator('.post').first().waitFor()
  await goToTab(page, '商城')
  await shownPage(page).getByRole('article').first().tap()
  await shownPage(page).getByRole('button', { name: '立即购买' }).waitFor()

  // An inline script must be refused. Finding it as the sole entry proves both that the listener
  // works and that nothing was refused on the way here.
  await page.evaluate(() => document.body.append(Object.assign(document.createElement('script'), { text: 'alert()' })))
  await expect.poll(() => refused).toEqual(['script-src-elem inline'])
})

test.each([
  ['shipped://mine/setting', true],
  ['wxshipped://mine/setting', true],
  ['velmora://mine/setting', false],
])('its callback page forwards to %s: %s', async (target, isForwarded) => {
  const page = await newScreen()
  await page.addInitScript(() => {
    // Stops the navigation, as the browser has no app for these schemes, and keeps its target in
    // the title for the test to read.
    navigation.addEventListener('navigate', (event) => {
      event.preventDefault()
      document.title = event.destination.url
    })
  })
  await page.goto(`${site}hybrid/html/commoncallback.html?vevozeva=${target}`)
  // The first two targets use the schemes set for this build. For the third the title stays the
  // page's own, which shows that no navigation was tried.
  expect(await page.title()).toBe(isForwarded ? target : 'Velmora')
})
