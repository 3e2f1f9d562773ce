/*
 * Builds the actions a user is offered for one piece of content. The entries for editing, deleting
 * and reporting are made once when the module loads and shared between the lists, while the
 * collecting entry is built on each call because it depends on the collected state. The feedback
 * entry stands on its own and is never part of a returned list.
 */
import type { ValueOf } from '@/core/base/enumeration'
import { ePageArticleType } from '@/core/content/enums'
import { getShareCollect, getShareDelete, getShareEdit, getShareTipOffs } from '@/core/share/share'
import { eMoreFunType } from './enums'

export interface MoreFunction {
  type: ValueOf<typeof eMoreFunType>
  name: string
  icon: string
}

interface Content {
  /** One of ePageArticleType */
  infoType: number
  infoId: string
  isOwn: boolean
  /** The user has collected it */
  isCollent: boolean
  isNeedModify: boolean
  isNeedCollect: boolean
  isNeedReport: boolean
}

const modify = { ...getShareEdit(), type: eMoreFunType.modify }
const remove = { ...getShareDelete(), type: eMoreFunType.delete }
const tipOffs = { ...getShareTipOffs(), type: eMoreFunType.tipOffs }
const collect = (isCollected: boolean) => ({ ...getShareCollect(isCollected), type: eMoreFunType.collect })
export const feedback = { type: eMoreFunType.feedback, name: '纠错', icon: '/static/icon_feedback@2x.png' }

/** Users can edit and delete their own content, and report and collect that of others. */
export function contentFunctions(content: Content): MoreFunction[] {
  const { infoType, infoId, isOwn, isCollent, isNeedModify, isNeedCollect, isNeedReport } = content
  // Without an id or a real type there is nothing to act on, so even an owner gets an empty list.
  if (infoType === ePageArticleType.Default || !infoId) return []
  if (isOwn) return isNeedModify ? [modify, remove] : [remove]
  // Reviews and ids that start with "c" can't be collected: for "c12" with both needs set, the
  // list holds the report alone.
  const canCollect = isNeedCollect && infoType !== ePageArticleType.Reviews && !infoId.startsWith('c')
  return [...(isNeedReport ? [tipOffs] : []), ...(canCollect ? [collect(isCollent)] : [])]
}
