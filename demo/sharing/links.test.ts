// @vitest-environment node
import { expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { server } from '../frame/server.ts'
import { send } from '../frame/testClient.ts'

// The second address has a path that starts with two slashes. It must stay a path of this host.
it.each(['http://localhost/#/pages/my/my?a=1', 'http://localhost//other.example'])('leads back to %s', async (url) => {
  const { body } = await send('convertShortUrl', { url })
  expect((await server.request(body.s_url)).headers.get('Location')).toBe(url)
})

// The second address begins with this host's name, but what stands before the @ is user
// information; the real host is the other one.
it.each(['https://other.example/', 'http://localhost@other.example/', 'javascript:1'])('refuses %s', async (url) => {
  expect((await send('convertShortUrl', { url })).retcode).toBe(errorCode.ERR_MSG_NOT_VALID_LOGIC_PARAM)
})
