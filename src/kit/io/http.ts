import { readFile } from './files'
import { timedFetch } from './timedFetch'

export interface HttpReply<T = unknown> {
  statusCode: number
  header: Record<string, string>
  data: T
}

export interface HttpRequest {
  url: string
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE'
  /** Sent as JSON, by GET as the query */
  data?: object
  header?: Record<string, string>
  /** In ms, by default a minute */
  timeLimit?: number
  /** It arrives though the app is closed meanwhile, unless it is too large for that. */
  keepalive?: boolean
}

/** What a browser sends on for a page that is closed, in bytes. It refuses any more, so the rest goes as usual. */
let room = 64_000

/** How long the last reply took, in ms */
export let replyTime = 0

/** Fails only when no reply came: any status, 500 too, is a reply. One that is no JSON stays text. */
export function request<T = unknown>({
  url,
  method = 'GET',
  data,
  header,
  timeLimit,
  keepalive,
}: HttpRequest): Promise<HttpReply<T>> {
  const inQuery = data && method === 'GET'
  const body = data && !inQuery ? JSON.stringify(data) : undefined
  const start = Date.now()
  const read = async (response: Response) => {
    replyTime = Date.now() - start
    const { status: statusCode, headers } = response
    return { statusCode, header: Object.fromEntries(headers), data: parse(await response.text()) as T }
  }
  const send = (keepalive: boolean) =>
    timedFetch(inQuery ? withQuery(url, data) : url, { method, headers: header, body, keepalive }, read, timeLimit)
  return keepalive ? withinRoom(new Blob([body ?? '']).size, send) : send(false)
}

async function withinRoom<T>(size: number, send: (keepalive: boolean) => Promise<T>) {
  if (size > room) return send(false)
  room -= size
  return send(true).finally(() => {
    room += size
  })
}

/**
 * Sends a local file as the one field of a form. A reload would lose the file, so until it is sent the browser asks
 * first.
 */
export async function upload({ url, path, name }: { url: string; path: string; name: string }) {
  const askFirst = (event: Event) => event.preventDefault()
  addEventListener('beforeunload', askFirst)
  try {
    const file = await readFile(path)
    const body = new FormData()
    body.append(name, file, file.name)
    return await timedFetch(url, { method: 'POST', body }, async (response) => ({
      statusCode: response.status,
      data: await response.text(),
    }))
  } finally {
    removeEventListener('beforeunload', askFirst)
  }
}

function withQuery(url: string, data: object) {
  const query = new URLSearchParams(Object.entries(data).map(([key, value]) => [key, String(value)]))
  return `${url}${url.includes('?') ? '&' : '?'}${query}`
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
