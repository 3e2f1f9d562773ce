import { knownUid } from '@/core/session/userInfo'
import { listOf, number, optional, shaped, text, textOrNumber } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import type { ReviewDraft } from '../records'

const isDraft = shaped({
  uid: optional(text),
  item_id: textOrNumber,
  commentText: text,
  upload_img: listOf(text),
  score_list: listOf(shaped({ id: text, name: text, value: number })),
  cost: number,
})

const drafts = () => readStorage('app_comment_cache', listOf(isDraft)) ?? []

/** Drafts of older versions name no user, and belong to whoever comes. */
const isOwn = ({ uid, item_id }: ReviewDraft, appId: string) =>
  String(item_id) === appId && (uid === undefined || uid === knownUid())

const othersThan = (appId: string) => drafts().filter((draft) => !isOwn(draft, appId))

export const readDraft = (appId: string) => drafts().find((draft) => isOwn(draft, appId))

export const saveDraft = (draft: ReviewDraft) =>
  writeStorage('app_comment_cache', [...othersThan(String(draft.item_id)), { ...draft, uid: knownUid() }])

export const removeDraft = (appId: string) => writeStorage('app_comment_cache', othersThan(appId))
