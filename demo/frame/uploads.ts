/*
 * Takes posted pictures, keeps their bytes in memory and serves them again. The post route chooses
 * the folder by its address and the extension by the file's first bytes, and keepFile stores the
 * content under a random path, which is the answer. The get route looks up that same path. A
 * refusal comes back in the same one-element array as a path would, as text that begins with
 * "errcode".
 */
import { randomBytes } from 'node:crypto'
import { Hono } from 'hono'
import { kept } from './store.ts'

const LARGEST = 10 * 1024 * 1024
const FOLDERS: Record<string, string> = {
  thread_file_upload: 'thread_pic',
  header_file_upload: 'header_pic',
  reply_file_upload: 'reply_pic',
  shop_file_upload: 'shop_pic',
  temp_upload: 'temp_pic',
  player_file_upload: 'player_pic',
}
/** How the files begin, in hexadecimal digits. */
const KINDS = [
  { extension: 'png', start: /^89504e470d0a1a0a/ },
  { extension: 'jpg', start: /^ffd8ff/ },
  { extension: 'gif', start: /^47494638/ },
  { extension: 'webp', start: /^52494646.{8}57454250/ },
]
/**
 * Only the extensions that differ from the name of their media type need an entry.
 */
const TYPES: Record<string, string> = { jpg: 'image/jpeg', svg: 'image/svg+xml' }

const files = kept('uploads', () => new Map<string, Uint8Array<ArrayBuffer>>())

export const isUploaded = (path: string) => files().has(path)

export function keepFile(folder: string, extension: string, content: Uint8Array<ArrayBuffer>): string {
  const path = `${folder}/${randomBytes(8).toString('hex')}.${extension}`
  files().set(path, content)
  return path
}

/** Takes pictures only, by what they hold, not by their names, except for one whose name begins with "refused". */
export const uploads = new Hono().post('/:address', async (context) => {
  const folder = FOLDERS[context.req.param('address')]
  if (!folder) return context.notFound()
  const file = (await context.req.parseBody()).image777
  if (!(file instanceof File) || file.size > LARGEST) return context.json(['errcode: no picture of up to 10 MB'])
  if (file.name.startsWith('refused')) return context.json(['errcode: 87014'])
  const content = new Uint8Array(await file.arrayBuffer())
  // Twelve bytes make 24 digits, just what the webp pattern needs: 8 fixed, 8 free and 8 fixed.
  const start = Buffer.from(content.subarray(0, 12)).toString('hex')
  const kind = KINDS.find((kind) => kind.start.test(start))
  return context.json([kind ? keepFile(folder, kind.extension, content) : 'errcode: not a picture'])
})

/** Serves what was uploaded; "NAME_icon.EXT" asks for the small copy, which is the picture itself here. */
export const uploaded = new Hono().get('/:folder/:name', async (context, next) => {
  const { folder, name } = context.req.param()
  // Both "a1_icon.png" and "a1.png" lead to the entry of "a1.png".
  const content = files().get(`${folder}/${name.replace('_icon.', '.')}`)
  if (!content) return next()
  const extension = name.slice(name.lastIndexOf('.') + 1)
  return context.body(content, 200, {
    'Content-Type': TYPES[extension] ?? `image/${extension}`,
    'X-Content-Type-Options': 'nosniff',
  })
})
