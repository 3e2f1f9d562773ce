import { ref } from 'vue'
import { getTextById } from '@/core/tables/dataMgr'

const caption = ref('评论')
let isAskedFor = false

/** What stands behind the number of comments; the texts may have another word for it. */
export function useCommentCaption() {
  if (!isAskedFor) void load()
  isAskedFor = true
  return caption
}

async function load() {
  caption.value = (await getTextById('forum_comments')) || caption.value
}
