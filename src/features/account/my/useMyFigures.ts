import { computed, ref, shallowRef, watch } from 'vue'
import { checkRsp, ignoreNoAnswer, requestBody, requestReply } from '@/core/client/requests'
import type { ChildInfo, UserProfile } from '@/core/session/records'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import type { Heartbeat } from '@/core/start/records'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { loadChildren } from '@/core/user/children'
import { eNewsType } from '@/core/user/enums'
import { HOME_TAB, MY_TAB, whetherRed } from '@/core/user/redDots'
import { hideTabDot } from '@/kit/pages'
import { loadOwnProfile } from '../profile/useOwnProfile'

/** What waits for the user, shown as marks on the entries of the my tab. */
export interface MyNews {
  prompts: Partial<Heartbeat>
  /** Unread notices of the kinds whose number is shown, and of the others */
  notifyNum: number
  newNotifyNum: number
  childrenList?: ChildInfo[]
}

const NO_NEWS: MyNews = { prompts: {}, notifyNum: 0, newNotifyNum: 0 }

/** What the my tab tells about its user. Nothing of one user is ever shown to the next. */
export function useMyFigures() {
  const hasMissed = ref(false)
  const profile = useRecord(loadProfile, { auto: false })
  const user = computed((): Partial<UserProfile> => (profile.value?.uid === userInfo.getUid && profile.value) || {})
  const isFailed = computed(() => profile.state === 'failed')

  /** The latest load has failed in part, so some of what shows is older. */
  const isStale = computed(() => hasMissed.value && Boolean(user.value.uid))
  const news = shallowRef(NO_NEWS)
  watch(
    () => userInfo.getUid,
    () => {
      news.value = NO_NEWS
    },
    { flush: 'sync' },
  )

  async function load() {
    hasMissed.value = false
    await profile.refresh()
    if (!user.value.uid) return
    await loadNews(user.value.uid).catch((error) => {
      ignoreNoAnswer(error)
      hasMissed.value = true
    })
  }

  /** For what depends on who the user is by now; a visitor is nobody. Nothing when her profile can't be had. */
  async function latestUser() {
    await profile.whenLoaded()
    return isFailed.value ? undefined : user.value
  }

  async function loadProfile() {
    if (!checkUserAuth(USER_AUTH.REGISTED)) return MISSING
    const answer = await loadOwnProfile()
    if (!answer) hasMissed.value = true
    return answer
  }

  /** Each answer shows as it comes, and the first that fails to come ends the load. */
  async function loadNews(uid: string) {
    for (const ask of [countNotices, askPrompts, askChildren]) {
      const answer = await ask()
      if (uid !== userInfo.getUid) return
      if (!answer) hasMissed.value = true
      news.value = { ...news.value, ...answer }
    }
  }

  /** While she is away, the user reads her notices and may add a child. */
  function forgetNews() {
    news.value = { ...news.value, notifyNum: 0, newNotifyNum: 0, childrenList: undefined }
  }

  return { user, latestUser, news, isFailed, isStale, load, forgetNews }
}

const COUNTED: number[] = [
  eNewsType.systemNotice,
  eNewsType.order,
  eNewsType.newLikes,
  eNewsType.collection,
  eNewsType.shopChat,
  eNewsType.earnings,
  eNewsType.distribution,
]

async function countNotices() {
  const reply = await requestReply('getNotify', { anchor: '' })
  if (!checkRsp(reply)) return
  const counts = { notifyNum: 0, newNotifyNum: 0 }
  for (const { type, num } of reply.body.notify_list ?? []) {
    counts[COUNTED.includes(type) ? 'notifyNum' : 'newNotifyNum'] += num
  }
  return counts
}

async function askPrompts() {
  const reply = await requestReply('heartBeat', {})
  if (!checkRsp(reply)) return
  whetherRed(HOME_TAB, reply.body.prompt_index === 1)
  hideTabDot(MY_TAB)
  return { prompts: reply.body }
}

/**
 * Not used yet. How many messages of buyers the staff hasn't read; nothing for other users. The tab gets it with the
 * heartbeat.
 */
export const appShopMessageList = async () =>
  (await requestBody('appShopMessageList', { anchor: '', skip_readed: 1 }, { showError: false }))?.unread_count

async function askChildren() {
  const childrenList = await loadChildren()
  return childrenList && { childrenList }
}
