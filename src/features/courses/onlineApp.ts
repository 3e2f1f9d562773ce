import { checkRsp, command, sendRequest } from '@/core/server/client'

/** An education app */
export interface OnlineApp {
  id: string
  title: string
  /** The stored path of its picture */
  pic: string
  /** From 0 to 10; 0 while nobody has rated it */
  grade_final: number
  tags: string[]
}

/** Undefined when there is no such app, or no connection. */
export async function loadOnlineApp(app_id: string, is_self_filter: 0 | 1): Promise<OnlineApp | undefined> {
  const request = sendRequest<OnlineApp>(command.shopOnlineAppDetail, { app_id, is_self_filter })
  const response = await request.catch(() => null)
  return checkRsp(response?.data) ? response.data.body : undefined
}
