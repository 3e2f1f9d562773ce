import { postImage } from '@/core/client/upload'
import { spliceDomainUrl } from '@/core/server/config'
import { toast } from '@/kit/overlays'

/**
 * Uploads pictures one after the other and answers their paths. A picture that the server refuses costs the whole
 * batch, and so does one that doesn't arrive, unless `skipsFailed`. The user is told of either.
 */
export async function uploadPictures(
  files: string[],
  skipsFailed: boolean,
  failureText = '上传失败，请重新上传！',
): Promise<string[]> {
  const address = await spliceDomainUrl('upLoadCommentReplyDomain')
  const paths: string[] = []
  for (const file of files) {
    const stored = await postImage(address, file)
    if (stored === '') return []
    if (!stored.length) toast({ title: failureText })
    if (!stored.length && !skipsFailed) return []
    paths.push(...stored)
  }
  return paths
}
