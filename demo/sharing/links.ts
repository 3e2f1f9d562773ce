import { randomBytes } from 'node:crypto'
import { Hono } from 'hono'
import { command } from '../../src/core/server/command.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'

const links = kept('links', () => new Map<string, string>())

on(command.convertShortUrl, { takes: { url: text } }, ({ data }) => {
  if (!/^https?:/.test(data.url) || !URL.canParse(data.url)) fail(errorCode.ERR_MSG_NOT_VALID_LOGIC_PARAM)
  const { href, origin } = new URL(data.url)
  const key = randomBytes(4).toString('hex')
  links().set(key, href)
  return { s_url: `${origin}/demo/s/${key}` }
})

export const shortLinks = new Hono().get('/:key', (context) => {
  const url = links().get(context.req.param('key'))
  return url ? context.redirect(url) : context.notFound()
})
