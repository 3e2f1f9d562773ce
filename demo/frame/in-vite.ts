import { getRequestListener } from '@hono/node-server'
import { type Connect, type Plugin, runnerImport, type ViteDevServer } from 'vite'
import { openSnapshot } from './snapshot.ts'
import type { Stores } from './store.ts'

type Server = typeof import('./server.ts')
type Answer = (request: Request) => Promise<Response>

// Named by path, not imported: an import would restart Vite at every change of the demo's code.
const SERVER = '/demo/frame/server.ts'
const SNAPSHOT = '.demo-snapshot'
const SAVE_DELAY = 300
const OWN_PATHS = /^\/(ver_check|cmd_get_version_info|download\.aspx|o\/|author\/|api\/|upload\/|cdn\/|demo\/)/

/** The demo back end inside Vite's own server: one process, one port. */
export const demo = (): Plugin => ({
  name: 'demo',
  configureServer: (vite) => serve(vite.middlewares, liveDemo(vite)),
  configurePreviewServer(vite) {
    const loaded = runnerImport<Server>(`.${SERVER}`)
    serve(vite.middlewares, async (request) => (await loaded).module.server.fetch(request))
  },
})

/** The demo of the development server: a saved file is live at the next request, and what users did stays. */
function liveDemo(vite: ViteDevServer): Answer {
  const { moduleGraph } = vite.environments.ssr
  const { root } = vite.config
  let state: ReturnType<typeof openState> | undefined

  // All files are loaded anew, not only the saved one, so that each command and store is still named just once.
  vite.watcher.on('all', (_, file) => {
    if (file.startsWith(`${root}/demo/`) || moduleGraph.getModulesByFile(file)) moduleGraph.invalidateAll()
  })

  return async (request) => {
    const { server, keepIn } = (await vite.ssrLoadModule(SERVER)) as Server
    state ??= openState(root, [...moduleGraph.fileToModulesMap.keys()])
    keepIn(state.stores)
    const response = await server.fetch(request)
    if (request.method === 'POST' || request.url.includes('/demo/')) state.saveSoon()
    return response
  }
}

/** Only `npm start` has a snapshot; any other server begins with the seed data and leaves nothing behind. */
function openState(root: string, codeFiles: string[]): { stores: Stores; saveSoon(): void } {
  if (process.env.npm_lifecycle_event !== 'start') return { stores: new Map(), saveSoon() {} }
  const { stores, save } = openSnapshot(`${root}/${SNAPSHOT}`, codeFiles)
  let isDue = false

  function saveNow() {
    isDue = false
    try {
      save()
    } catch (error) {
      console.warn(`[demo] ${SNAPSHOT} was not saved: ${error}`)
    }
  }

  return {
    stores,
    saveSoon() {
      if (!isDue) setTimeout(saveNow, SAVE_DELAY)
      isDue = true
    },
  }
}

function serve(middlewares: Connect.Server, answer: Answer) {
  const listener = getRequestListener(answer)
  middlewares.use((request, response, next) => {
    if (OWN_PATHS.test(request.url ?? '')) void listener(request, response)
    else next()
  })
}
