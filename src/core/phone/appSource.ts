import { systemInfo } from '@/kit/phone/device'
import { CallAppApi } from './nativeBridge'

/** The number of the shop or channel that this installation came from. The web edition comes from none. */
export async function askAppSource(): Promise<number> {
  if (systemInfo().platform === 'web') return 0
  return Number(await new Promise<string>((resolve) => CallAppApi('get_app_source', null, resolve)))
}
