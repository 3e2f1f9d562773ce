import { getRequestListener } from '@hono/node-server'
import { type Connect, type Plugin, runnerImport } from 'vite'

type Server = typeof import('./server.ts')

// Named by path, not imported: an import would restart Vite at every change of the demo's code.
const SERVER = '/demo/frame/server.ts'

/** The demo back end inside Vite's own server: one process, one port; a saved file is live at the next request. */
export const demo = (): Plugin => ({
  name: 'demo',
  configureServer: (vite) => serve(vite.middlewares, () => vite.ssrLoadModule(SERVER) as Promise<Server>),
  configurePreviewServer(vite) {
    const once = runnerImport<Server>(`.${SERVER}`)
    serve(vite.middlewares, async () => (await once).module)
  },
})

function serve(middlewares: Connect.Server, load: () => Promise<Server>) {
  const answer = getRequestListener(async (request) => (await load()).server.fetch(request))
  middlewares.use((request, response, next) => {
    if (/^\/(ver_check|cmd_get_version_info|download\.aspx|api\/|upload\/|cdn\/|demo\/)/.test(request.url ?? ''))
      void answer(request, response)
    else next()
  })
}
