/*
 * Gathers what the distributor centre displays: the figures, the user's profile, the ban notice
 * and the words for a refused claim. Once the request for the figures has been answered, a profile
 * load starts too, and the notices that came with the figures go to `readNotices`, which fills
 * `refusal`. The figures wait for neither, except when the server answers that the user is no
 * distributor.
 */
import { ref, shallowRef } from 'vue'
import { errorCode, requestRecord, sendChange } from '@/core/client/requests'
import { timestampToFormatString } from '@/core/format/time'
import { onAnotherUser } from '@/core/session/currentUser'
import type { UserProfile } from '@/core/session/records'
import { USER_AUTH } from '@/core/session/userAuth'
import { getTextById } from '@/core/tables/dataMgr'
import { backWithReport } from '@/core/use/backWithReport'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'
import { onHide } from '@/kit/pages'
import { type CentreNotice, eClaimNotice } from './records'

const DISTRIBUTOR_NOTICES = 1

/** The centre's figures, loaded at every show. They are missing for a user who is no distributor. */
export function useCentre() {
  const profile = shallowRef<UserProfile>()
  const isBanShown = ref(false)
  /** Why a claim was refused, until the distributor has closed it */
  const refusal = ref('')

  const centre = useRecord(
    async () => {
      const figures = await requestRecord('cmdMarketCenter', {}, { alsoGone: [errorCode.ERR_NOT_DISTRIBUTOR] })
      const profileLoad = loadProfile()
      if (figures === MISSING) await profileLoad // it tells whether the user is banned, or no distributor
      if (figures && figures !== MISSING) void readNotices(figures.notice_list)
      return figures
    },
    { needs: USER_AUTH.AUTH_PHONE, everyShow: true },
  )

  async function loadProfile() {
    // An empty answer keeps the profile of an earlier load, and the ban is then judged by that
    // one.
    profile.value = (await getUserInfo()) ?? profile.value
    isBanShown.value = Boolean(profile.value?.distributor_forbid_flag)
  }

  async function readNotices(notices: CentreNotice[]) {
    // Reports all the notices as read, not just the refusal below. An empty list sends nothing.
    if (notices.length) sendChange('cmdNoticRead', { type: DISTRIBUTOR_NOTICES, id_list: notices.map(({ id }) => id) })
    // With several refusals in the list, the last one is told.
    const refused = notices.findLast(({ sub_type }) => sub_type === eClaimNotice.refused)
    if (!refused) return
    const [time, reason = ''] = refused.param_list
    refusal.value = await getTextById('shouyishenhe_notice_tips2', [
      timestampToFormatString(Number(time)),
      String(reason),
    ])
  }

  onAnotherUser(() => {
    refusal.value = ''
  })

  const leave = backWithReport('cmdPromptDistributorShare')

  onHide(() => {
    // The next show loads the profile again, and its flag decides whether the ban appears once
    // more.
    isBanShown.value = false
  })

  return { centre, profile, isBanShown, refusal, leave }
}
