/*
 * Builds the demo's HTTP server out of command handlers, a few start-up answers and mounted
 * sub-apps. The imports register the commands, and a POST to /api/:path passes its path and body
 * to answer. Hono tries routes in the order they are added, so the order of the lines below is
 * part of the behaviour: what switches, shortLinks and videos answer never reaches the troubled
 * middleware, while all later routes lie behind it.
 */
import { Hono } from 'hono'
import { cors } from 'hono/cors'
// Each of these files answers its commands as soon as it is imported.
import './account.ts'
import './activities.ts'
import './answers.ts'
import './apps.ts'
import './areas.ts'
import './circles.ts'
import './diaries.ts'
import './distributor.ts'
import './feeds.ts'
import './floors.ts'
import './login.ts'
import './mall.ts'
import './notices.ts'
import './publishing.ts'
import './reading.ts'
import './relatedGoods.ts'
import './reports.ts'
import './schools.ts'
import './search.ts'
import './settings.ts'
import './shell.ts'
import './social.ts'
import './threads.ts'
import './votes.ts'
import './wechat.ts'
import { ads } from './ads.ts'
import { answer } from './commands.ts'
import { content } from './content.ts'
import { shortLinks } from './links.ts'
import { posters } from './posters.ts'
import { switches, troubled } from './switches.ts'
import { uploaded, uploads } from './uploads.ts'
import { videos, videoUploads } from './videos.ts'

const NEWEST_RESOURCES = 53

export const server = new Hono()
// Comes first, so that the routes added below all get the cross-origin headers.
server.use(cors())
server.route('/demo', switches)
server.route('/demo/s', shortLinks)
server.route('/demo/video', videos)
server.use(troubled)

server.get('/ver_check', (context) => {
  // The addresses are built from the request's own origin, so the app comes back to the same host
  // and port it has asked.
  const { origin } = new URL(context.req.url)
  return context.json({
    url_api: `${origin}/api`,
    url_upload: `${origin}/upload`,
    url_cdn: `${origin}/cdn`,
    h5_root: origin,
    json_version: '1',
    is_ios_review: 0,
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

server.get('/download.aspx', (context) =>
  context.html('<meta name="viewport" content="width=device-width"><p>手机会在这里下载 Velmora 的安装包。</p>'),
)

server.post('/api/:path', async (context) => {
  const path = context.req.param('path')
  // A body that is missing or no JSON becomes null instead of an exception here.
  const reply = answer(path, await context.req.json().catch(() => null))
  if (reply) return context.json(reply)
  console.warn(`[demo] nobody answers ${path}`)
  return context.json({ error: `Nobody answers ${path}` }, 404)
})

// Mounted before the two general /upload apps, so that videoUploads gets its paths first.
server.route('/upload/video', videoUploads)
server.route('/upload', posters)
server.route('/upload', uploads)
// The three /cdn apps are tried in this order; a path without a route in one goes on to the next.
server.route('/cdn', uploaded)
server.route('/cdn', ads)
server.route('/cdn', content)
