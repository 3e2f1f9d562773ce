/*
 * Shortens addresses of this server: the command stores the path under a random key, and the route
 * looks the key up and redirects, or answers 404 for an unknown key.
 */
import { randomBytes } from 'node:crypto'
import { Hono } from 'hono'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'

/** Only paths are kept, so a short link can lead to no other host. */
const links = kept('links', () => new Map<string, string>())

on('convertShortUrl', { takes: { url: text } }, ({ data, origin }) => {
  if (!data.url.startsWith(`${origin}/`)) fail(errorCode.ERR_MSG_NOT_VALID_LOGIC_PARAM)
  const { pathname, search, hash } = new URL(data.url)
  const key = randomBytes(4).toString('hex')
  // The hash belongs to the address: in /#/pages/my/my?a=1 everything after the first slash is
  // hash.
  links().set(key, pathname + search + hash)
  return { s_url: `${origin}/demo/s/${key}` }
})

export const shortLinks = new Hono().get('/:key', (context) => {
  const path = links().get(context.req.param('key'))
  // Joined as text, since resolving a path like //other.example would lead to another host.
  return path ? context.redirect(new URL(context.req.url).origin + path) : context.notFound()
})
