/*
 * Prepares the card with which the selected activity is shared. The selection gives `sharedId`,
 * the record loads the activity with that id, and `card` is built from the record only while both
 * ids agree. Opening waits for the load and shows the sharing only if there is a card then.
 */
import { computed, type Ref, watch } from 'vue'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import type { ShareData } from '@/core/share/share'
import { useRecord } from '@/core/use/useRecord'
import { eStencilId } from '@/core/user/enums'
import { useScreenShare } from '@/features/sharing'
import { firstPicture, isOfTemplate, loadActivity } from '../activities'
import { CASH_STENCIL } from '../enums'
import type { ActivityInfo } from '../records'

const SHARED_TEMPLATES = [eStencilId.essay_collection, CASH_STENCIL]

function getShareInfo(activity: ActivityInfo): ShareData {
  const { _id, stencil_id, parame_json } = activity
  const { share_title = '', share_desc = '', share_icon } = parame_json.data ?? {}
  const card = { desc: share_desc, imageUrl: firstPicture(share_icon) ?? '' }
  if (isOfTemplate(activity, CASH_STENCIL)) {
    const query = `_id=${_id}&share=1&uid=${userInfo.getUid}&stencilId=${stencil_id}`
    return { ...card, title: share_title, path: `/packageTools/activity/cash-activity?${query}` }
  }
  const path = `/packageTools/activity/activity?stencil_id=${stencil_id}&share=1`
  // The title of a collection comes from `parame_json` itself, whereas a cash invitation takes
  // `share_title` from its `data`.
  return { ...card, title: parame_json.title ?? '', path }
}

/** Shares the selected activity, if it is an essay collection or a cash invitation. */
export function useActivityShare(selected: Readonly<Ref<ActivityInfo | undefined>>) {
  const sharedId = computed(() => {
    const activity = selected.value
    // An activity of another template gives no id, so the record loads null and `canShare` is
    // false.
    return activity && SHARED_TEMPLATES.some((template) => isOfTemplate(activity, template)) ? activity._id : ''
  })

  const record = useRecord(async () => (sharedId.value ? loadActivity(sharedId.value, { inAnyStatus: true }) : null), {
    auto: false,
  })
  // The loader reads `sharedId` when it runs, so a change of the id has to start it again.
  watch(sharedId, record.restart)

  // The record may not belong to the present selection, for example after a failed load. The
  // comparison then gives no card instead of a wrong one. With nothing to share, the record's id
  // is undefined and never equals the empty `sharedId`.
  const card = computed(() => (record.value?._id === sharedId.value ? getShareInfo(record.value) : undefined))
  const { isSharing, onShare } = useScreenShare(async () => card.value)

  async function openCommonOperate() {
    // The link of a cash invitation names who gets the reward, and a visitor would leave that account behind.
    const isInvitation = selected.value && isOfTemplate(selected.value, CASH_STENCIL)
    if (isInvitation && !checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    await record.whenLoaded()
    // This also closes a sharing that was open before when there is no card now.
    isSharing.value = Boolean(card.value)
  }

  return { canShare: computed(() => Boolean(sharedId.value)), isSharing, openCommonOperate, onShare }
}
