import { Hono } from 'hono'
import { cors } from 'hono/cors'
// Each of these files answers its commands as soon as it is imported.
import '../account/profile.ts'
import '../activities/activities.ts'
import '../answers/answers.ts'
import '../courses/commands.ts'
import '../core/areas.ts'
import '../circles/commands.ts'
import '../answers/diaries.ts'
import '../distributor/commands.ts'
import '../feed/categories.ts'
import '../reading/floors.ts'
import '../account/login.ts'
import '../mall/commands.ts'
import '../people/notices.ts'
import '../publishing/publishing.ts'
import '../reading/recommendations.ts'
import '../publishing/relatedGoods.ts'
import '../reading/reports.ts'
import '../schools/commands.ts'
import '../search/commands.ts'
import '../account/settings.ts'
import '../core/heartbeat.ts'
import '../people/social.ts'
import '../reading/threads.ts'
import '../publishing/votes.ts'
import '../account/wechat.ts'
import { ads } from '../core/ads.ts'
import { content } from '../core/tables/content.ts'
import { videos, videoUploads } from '../publishing/videos.ts'
import { shortLinks } from '../sharing/links.ts'
import { posters } from '../sharing/posters.ts'
import { answer } from './commands.ts'
import { switches, troubled } from './switches.ts'
import { uploaded, uploads } from './uploads.ts'

const NEWEST_RESOURCES = 53

export const server = new Hono()
server.use(cors())
server.route('/demo', switches)
server.route('/demo/s', shortLinks)
server.route('/demo/video', videos)
server.use(troubled)

server.get('/ver_check', (context) => {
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
  const reply = answer(path, await context.req.json().catch(() => null))
  if (reply) return context.json(reply)
  console.warn(`[demo] nobody answers ${path}`)
  return context.json({ error: `Nobody answers ${path}` }, 404)
})

server.route('/upload/video', videoUploads)
server.route('/upload', posters)
server.route('/upload', uploads)
server.route('/cdn', uploaded)
server.route('/cdn', ads)
server.route('/cdn', content)
