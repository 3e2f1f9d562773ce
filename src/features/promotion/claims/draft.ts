/*
 * Stores unsent claims in one array shared by the users of the device. Reading takes the first
 * entry that belongs to the current user; saving and removing rewrite the array around the entries
 * of others. Pictures come back as upload paths only, and their labels are built anew at each
 * save.
 */
import { getUpImageFullUrl } from '@/core/server/pictures'
import { userInfo } from '@/core/session/userInfo'
import { listOf, optional, shaped, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { isProofWork, type ProofWork } from './proofWork'

export interface SettlementDraft {
  /** Drafts of older versions have none, and belong to whoever comes. */
  uid: string | undefined
  /** `original` is the upload path, `label` the full address. */
  upload_img: { label: string; original: string }[]
  applyInfoList: ProofWork[]
}

const isDraft = shaped({
  uid: optional(text),
  upload_img: listOf(shaped({ label: text, original: text })),
  applyInfoList: listOf(isProofWork),
})

const drafts = () => readStorage('apply_cash_cache', listOf(isDraft)) ?? []
/**
 * An entry without a uid counts as own for every user, so the next save or removal by anyone drops
 * it.
 */
const isOwn = ({ uid }: SettlementDraft) => uid === undefined || uid === userInfo.getUid
const othersDrafts = () => drafts().filter((draft) => !isOwn(draft))

export function readDraft() {
  const { upload_img = [], applyInfoList = [] } = drafts().find(isOwn) ?? {}
  return { pictures: upload_img.map(({ original }) => original), works: applyInfoList }
}

export function saveDraft(pictures: string[], works: ProofWork[]) {
  const upload_img = pictures.map((original) => ({ label: getUpImageFullUrl(original), original }))
  writeStorage('apply_cash_cache', [{ uid: userInfo.getUid, upload_img, applyInfoList: works }, ...othersDrafts()])
}

export const removeDraft = () => writeStorage('apply_cash_cache', othersDrafts())
