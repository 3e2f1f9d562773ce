import { stringToJsonObject } from '@/core/base/jsonParser'
import { sensitiveWords } from '@/core/tables/texts'
import { upload } from '@/kit/io/http'
import { toast } from '@/kit/overlays'

/**
 * Uploads a picture and answers a list with its stored path, an empty list when nothing was stored, or "" when the
 * server refused it, which the user is told. A caller that had a picture and gets an empty list must not go on as if it
 * was sent.
 */
export async function postImage(uploadAddress: string, filePath: string): Promise<string[] | ''> {
  if (!filePath) return []
  const reply = await upload({ url: uploadAddress, path: filePath, name: 'image777' }).catch(() => null)
  if (reply?.statusCode !== 200) return []

  const stored = stringToJsonObject(reply.data)
  const path: unknown = Array.isArray(stored) ? stored[0] : undefined
  if (typeof path !== 'string' || !path) return []
  if (path.includes('errcode')) {
    toast({ title: await sensitiveWords(), icon: 'none' })
    return ''
  }
  return [path]
}
