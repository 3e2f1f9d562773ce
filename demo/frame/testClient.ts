import { type CommandName, command } from '../../src/core/server/command.ts'
import { sign } from '../../src/core/server/sign.ts'
import { md5 } from '../../src/kit/io/md5.ts'
import { server } from './server.ts'

interface Answer {
  retcode: number
  body: Record<string, unknown>
}

export const PARENT = '13800000001'

/** Sends a command as the app does. */
export async function send(name: CommandName, data: object = {}, token = 'empty', signature = sign(data, token)) {
  const envelope = { platform: 1, common: { token, sign: signature }, data }
  const response = await server.request(`/api/${command[name]}`, { method: 'POST', body: JSON.stringify(envelope) })
  return (await response.json()) as Answer
}

/** The token of a signed-in user. */
export async function signIn(phone: string, password = 'velmora123') {
  const { body } = await send('loginByPwd', { phone, password: md5(password) })
  return String(body.token)
}
