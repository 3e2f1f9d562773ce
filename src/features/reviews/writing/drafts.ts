import { listOf, number, shaped, text, textOrNumber } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import type { ReviewDraft } from '../records'

const isDraft = shaped({
  item_id: textOrNumber,
  commentText: text,
  upload_img: listOf(text),
  score_list: listOf(shaped({ id: text, name: text, value: number })),
  cost: number,
})

const drafts = () => readStorage('app_comment_cache', listOf(isDraft)) ?? []

const othersThan = (appId: string) => drafts().filter(({ item_id }) => String(item_id) !== appId)

export const readDraft = (appId: string) => drafts().find(({ item_id }) => String(item_id) === appId)

export const saveDraft = (draft: ReviewDraft) =>
  writeStorage('app_comment_cache', [...othersThan(String(draft.item_id)), draft])

export const removeDraft = (appId: string) => writeStorage('app_comment_cache', othersThan(appId))
