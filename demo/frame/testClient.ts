import { command } from '../../src/core/server/command.ts'
import type { BodyOf, CommandName, DataOf } from '../../src/core/server/contract.ts'
import { md5 } from '../../src/kit/io/md5.ts'
import { server } from './server.ts'
import { sign } from './sign.ts'

export const PARENT = '13800000001'

/** Sends a command as the app does. The body is typed as that of a success: a test looks at the code itself. */
export function send<Name extends CommandName>(name: Name, data: DataOf<Name>, token?: string) {
  return sendUnchecked(name, data, token)
}

/** Sends what the app would never send: data against the contract, or a wrong signature. */
export async function sendUnchecked<Name extends CommandName>(
  name: Name,
  data: object,
  token = 'empty',
  signature = sign(data, token),
): Promise<{ retcode: number; body: BodyOf<Name> }> {
  const envelope = { platform: 1, common: { token, sign: signature }, data }
  const response = await server.request(`/api/${command(name)}`, { method: 'POST', body: JSON.stringify(envelope) })
  return response.json()
}

/** The token of a signed-in user. */
export async function signIn(phone: string, password = 'velmora123') {
  const { body } = await send('loginByPwd', { phone, password: md5(password) })
  return body.token
}
