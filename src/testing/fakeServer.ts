import { vi } from 'vitest'
import { setAppSource } from '@/core/server/config'
import type { ServerReply } from '@/core/server/serverReply'
import { request } from '@/kit/io/http'
import { settings } from '@/settings'

type Answer = (data: Record<string, unknown>) => ServerReply | Promise<ServerReply>

/**
 * Stands in for the server in a test that mocks kit/http. Commands without an answer succeed.
 * Gives the list of what arrives: path, token and data of each command.
 */
export function fakeServer(answers: Record<string, Answer>) {
  const arrived: [path: string, token: string, data: object][] = []
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.mocked(request).mockImplementation(async ({ url, data }) => {
    const reply = (data: unknown) => ({ statusCode: 200, header: {}, data })
    if (url === settings.configUrl) return reply({ url_api: 'api' })
    const path = url.replace('api/', '')
    const envelope = data as { common: { token: string }; data: Record<string, unknown> }
    arrived.push([path, envelope.common.token, envelope.data])
    return reply((await answers[path]?.(envelope.data)) ?? { retcode: 0, body: {} })
  })
  setAppSource(0)
  return arrived
}
