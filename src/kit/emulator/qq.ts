/*
 * Plays the QQ login: consent gives the one fixed account with a new random token, and cancelling
 * gives undefined.
 */
import type { QQAccount } from '../host'
import { standIn } from './standIn'

/** The played phone has one QQ account. */
const open_id = 'qq-of-this-phone'

export async function authorizeQQ(): Promise<QQAccount | undefined> {
  const lines = ['手机会在这里打开QQ，请你同意 Velmora 使用你的昵称和头像。']
  const isGranted = (await standIn({ title: 'QQ登录', lines, choices: { yes: '同意' } })) === 'yes'
  return isGranted ? { open_id, access_token: Math.random().toString(36).slice(2) } : undefined
}
