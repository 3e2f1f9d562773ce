import { readFileSync } from 'node:fs'
import { loadEnv, type Plugin } from 'vite'

type Settings = Record<string, string>

const MAY_BE_EMPTY = [
  'VITE_PACKAGE_KEY',
  'VITE_MAP_TILE_URL',
  'VITE_MAP_ATTRIBUTION',
  'VITE_MAP_LINK_URL',
  'VITE_LEGAL_RIGHTS',
  'VITE_LEGAL_SITE_NUMBER',
  'VITE_LEGAL_COMPANY',
  'VITE_LEGAL_POLICE_NUMBER',
]
const PAGES_FILE = 'hybrid/html/settings.js'

/** The settings that .env.example lists, from the environment and the .env files. Throws when one is missing. */
export function shippedSettings(folder: string): Settings {
  const names = readFileSync(`${folder}/.env.example`, 'utf8').match(/^VITE_\w+/gm) ?? []
  const given = loadEnv('shipped', folder)
  const missing = names.filter((name) => !given[name] && !MAY_BE_EMPTY.includes(name))
  if (missing.length) throw new Error(`Missing settings: ${missing.join(', ')}. See .env.example.`)
  return Object.fromEntries(names.map((name) => [name, given[name] ?? '']))
}

/** The settings as the app reads them, for Vite's `define`. */
export const asImportMetaEnv = (settings: Settings) =>
  Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [`import.meta.env.${name}`, JSON.stringify(value)]),
  )

/** Has the page open its connections to the servers that the start asks, while the script loads. */
export function connectEarly({ VITE_CONFIG_URL = '', VITE_VERSION_URL = '' }: Settings): Plugin {
  const hosts = [VITE_CONFIG_URL, VITE_VERSION_URL].filter((url) => URL.canParse(url)).map((url) => new URL(url).origin)
  const links = [...new Set(hosts)].map((href) => ({
    tag: 'link',
    attrs: { rel: 'preconnect', href, crossorigin: true },
  }))
  return { name: 'connect-early', transformIndexHtml: () => links }
}

/** The plain pages of public/ have no `import.meta.env`: they get the values that they need as a script. */
export function settingsOfPages(settings: Settings): Plugin {
  const schemes = [settings.VITE_APP_SCHEME, settings.VITE_WECHAT_SCHEME].map((scheme) => `${scheme}:`.toLowerCase())
  const appStore = settings.VITE_APP_STORE_URL
  const source = `const schemes = ${JSON.stringify(schemes)}\nconst appStore = ${JSON.stringify(appStore)}\n`
  return {
    name: 'settings-of-pages',
    configureServer({ middlewares }) {
      middlewares.use(`/${PAGES_FILE}`, (_, response) =>
        response.setHeader('Content-Type', 'text/javascript').end(source),
      )
    },
    generateBundle() {
      this.emitFile({ type: 'asset', fileName: PAGES_FILE, source })
    },
  }
}
