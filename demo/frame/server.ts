/*
 * Plays the app's whole back end as one Hono application. Importing it also loads the demo's other
 * folders, whose modules register their commands and stores as they load. A request first passes
 * the CORS headers, then the short links, films and switches, and only after these the middleware
 * that causes trouble on demand. What remains goes to the start-up answers, to the commands under
 * `/api`, or to the routers for uploads and stored files. `keepIn` is handed on from here so that
 * the caller sets the stores of the same module instance that answers.
 */
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { ads } from '../core/ads.ts'
import { content } from '../core/tables/content.ts'
import { mapTiles } from '../pictures/mapTiles.ts'
import { videos, videoUploads } from '../publishing/videos.ts'
import { shortLinks } from '../sharing/links.ts'
import { posters } from '../sharing/posters.ts'
import { answer } from './commands.ts'
import { isInReview, switches, troubled } from './switches.ts'
import { uploaded, uploads } from './uploads.ts'

export { keepIn } from './store.ts'

// A file answers its commands as soon as it is imported, so a new one needs no entry in any list.
import.meta.glob(['../*/**/*.ts', '!./**', '!../**/*.test.ts'], { eager: true })

const NEWEST_RESOURCES = 53

export const server = new Hono()
server.use(cors())
server.route('/demo/s', shortLinks)
server.route('/demo/video', videos)
server.route('/demo', switches)
// Hono runs handlers in the order in which they were added. The switches stand above this line, so
// they can still be reached to end a trouble such as `down`; everything below can be delayed,
// failed or refused.
server.use(troubled)

server.get('/ver_check', (context) => {
  const { origin } = new URL(context.req.url)
  return context.json({
    url_api: `${origin}/api`,
    url_upload: `${origin}/upload`,
    url_cdn: `${origin}/cdn`,
    h5_root: origin,
    json_version: '1',
    is_ios_review: Number(isInReview()),
  })
})

server.post('/cmd_get_version_info', (context) =>
  context.json({
    retcode: 0,
    body: {
      is_there_new_version: 0,
      is_force_update: 0,
      update_url: '',
      resource_latest_version: NEWEST_RESOURCES,
      resource_update_url: '',
    },
  }),
)

const notice = (text: string) => `<meta name="viewport" content="width=device-width"><p>${text}</p>`
server.get('/download.aspx', (context) => context.html(notice('手机会在这里下载 Velmora 的安装包。')))
server.get('/o/simple.jsp', (context) => context.html(notice('手机会在这里打开应用市场中的 Velmora。')))
server.get('/author/', (context) => context.html(notice('作者会在这里编辑带有特殊格式的文章。')))

server.post('/api/:path', async (context) => {
  const path = context.req.param('path')
  // A body that isn't valid JSON becomes null instead of an exception, so `answer` still decides
  // about the request.
  const reply = answer(path, await context.req.json().catch(() => null), new URL(context.req.url).origin)
  if (reply) return context.json(reply)
  console.warn(`[demo] nobody answers ${path}`)
  return context.json({ error: `Nobody answers ${path}` }, 404)
})

// Several routers share a path from here on, and the one mounted first gets a request first.
server.route('/upload/video', videoUploads)
server.route('/upload', posters)
server.route('/upload', uploads)
server.route('/cdn', uploaded)
server.route('/cdn', ads)
server.route('/cdn', mapTiles)
server.route('/cdn', content)
