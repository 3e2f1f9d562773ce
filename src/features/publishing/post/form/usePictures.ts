import { onMounted } from 'vue'
import { EditorType } from '@/core/content/writing/editorType'
import { getTextById } from '@/core/tables/dataMgr'
import { oneAtATime } from '@/core/use/oneAtATime'
import { toast } from '@/kit/overlays'
import { chooseImages, imageInfo } from '@/kit/phone/media'
import { upImage } from '../../uploads/pictures'
import type { PostLimits } from '../kinds'
import type { PostDraft } from '../openDraft'
import { countOf, type MediaTarget } from './mediaTarget'

/** Adds pictures of the phone to a text; a reply may begin with one that was chosen before. */
export function usePictures(draft: PostDraft, limits: PostLimits, target: MediaTarget) {
  const insert = oneAtATime(
    async (paths: string[]) => {
      target.value?.blur() // A word still being composed would break off when the pictures come.
      for (const data of await uploadPictures(paths)) target.value?.insert({ type: 'image', data })
    },
    { title: '上传图片中' },
  )

  onMounted(() => {
    if (draft.type !== EditorType.Reply || !draft.selectImage) return
    void insert([draft.selectImage])
    draft.selectImage = ''
  })

  return async function addPictures(source: 'album' | 'camera') {
    const room = limits.pictures - countOf('image', draft)
    if (room <= 0) return toast({ title: await getTextById('forum_post_image_limit', String(limits.pictures)) })
    const paths = await chooseImages({ count: room, source })
    if (paths.length) await insert(paths)
  }
}

/** One after the other. The addresses of those that went through. */
async function uploadPictures(paths: string[]): Promise<string[]> {
  const addresses: string[] = []
  let refused = 0
  for (const path of paths) {
    if (await isTooLarge(path)) refused++
    else addresses.push(await upImage(path))
  }
  if (refused) toast({ title: `${refused > 1 ? `${refused}张` : ''}图片文件过大，单张图片最大支持5MB` })
  return addresses.filter(Boolean)
}

/** The limit counts pixels, though the message speaks of megabytes. */
const MOST_PIXELS = 5 * 1024 * 1024

const isTooLarge = (path: string) =>
  imageInfo(path).then(
    ({ width, height }) => width * height > MOST_PIXELS,
    () => true,
  )
