/*
 * Serves what the app loads as files: tables and documents as JSON, and pictures as SVG or from
 * the public folder. Hono tries the routes in the order written, so the catch-all for pictures has
 * to stay last. The first two routes answer 404 themselves, while the last passes on what it
 * cannot draw.
 */
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { etag } from 'hono/etag'
import { enrolmentDocuments } from '../../children/enrolment.ts'
import { familyLessonFiles, studyLessonFiles } from '../../lessons/courses.ts'
import { picture } from '../../pictures/index.ts'
import { downloadPictures } from '../../pictures/signs/download.ts'
import { cities, districts, provinces } from '../regions.ts'
import { tableDocument } from './tables.ts'

const folders: Record<string, Record<string, unknown>> = {
  'city-data': { province: provinces, city: cities, area: districts },
  fam_json: familyLessonFiles,
  study_json: studyLessonFiles,
  xueji_json: enrolmentDocuments,
}

/** Tables, documents and pictures, under whatever version the app asks for. */
export const content = new Hono()

// With no-cache a client may keep the document but has to ask again each time; the ETag then lets
// an unchanged one be answered without its body.
content.get('/cdn_edu/:version/:folder/:file{.+\\.json}', etag(), (context) => {
  const { folder, file } = context.req.param()
  const name = file.replace('.json', '')
  const document = folder === 'json' ? tableDocument(name) : folders[folder]?.[name]
  return document ? context.json(document, 200, { 'Cache-Control': 'no-cache' }) : context.notFound()
})

const PICTURE_HEADERS = { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' }

/**
 * Cuts off what precedes "/static/", so "/cdn_edu/1/image/static/vote.png" is read from
 * "public/static/vote.png".
 */
const ownPicture = serveStatic({ root: 'public', rewriteRequestPath: (path) => path.slice(path.indexOf('/static/')) })

/** Most of these are the app's own pictures, such as "/static/vote.png". */
content.get('/cdn_edu/:version/image/static/:path{.+}', async (context) => {
  const draw = downloadPictures.get(context.req.param('path'))
  // A drawn picture wins over a file of the same path. The empty next makes a missing file come
  // back as undefined, which leads to the 404.
  return draw
    ? context.body(draw(), 200, PICTURE_HEADERS)
    : ((await ownPicture(context, async () => {})) ?? context.notFound())
})

/** The small copy of a picture, "NAME_icon.EXT", is the picture itself. */
content.get('/:path{.+}', (context, next) => {
  // Only the last two parts of the path count: "demo/goods/NAME-1_icon.svg" asks for "NAME-1" in
  // "goods".
  const [file = '', folder = ''] = context.req.param('path').split('/').reverse()
  const svg = picture(folder, file.replace(/(_icon)?\.\w+$/, ''))
  if (!svg) return next()
  return context.body(svg, 200, PICTURE_HEADERS)
})
