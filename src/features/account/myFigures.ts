import { ref, shallowRef, watch } from 'vue'
import { command, sendRequest } from '@/core/server/client'
import { type ChildInfo, getUserInfo, type UserProfile } from '@/core/user/accountClient'
import { eNewsType } from '@/core/user/enums'
import { userInfo } from '@/core/user/userConfig'
import { hideTabDot, showTabDot } from '@/kit/pages'

const HOME_TAB = 0
const MY_TAB = 3

/** How much of each kind waits for the user */
interface Prompts {
  notify_count: number
  prompt_index: number
  prompt_like: number
  prompt_collect: number
  prompt_fans: number
  prompt_ask: number
  prompt_chat: number
  /** 1 asks for a dot, 2 for the word "new" */
  prompt_distributor: number
  prompt_return_pending: number
  to_pay: number
  to_receive: number
  to_comment: number
}

/** What the my tab tells about its user. What isn't known yet is missing. */
export interface MyFigures {
  userList: Partial<UserProfile>
  prompts: Partial<Prompts>
  /** Unread notices of the kinds that are counted out, and of the others */
  notifyNum: number
  newNotifyNum: number
  childrenList?: ChildInfo[]
}

const nothing: MyFigures = { userList: {}, prompts: {}, notifyNum: 0, newNotifyNum: 0 }

export function useMyFigures() {
  const figures = shallowRef(nothing)
  const isLoading = ref(false)

  watch(
    () => userInfo.getUid,
    () => {
      figures.value = nothing
    },
    { flush: 'sync' },
  )

  /** Each answer shows as it comes. A failure ends the load. */
  async function load() {
    const uid = userInfo.getUid
    const take = (news: Partial<MyFigures>) => {
      if (uid === userInfo.getUid) figures.value = { ...figures.value, ...news }
    }
    isLoading.value = true
    try {
      take({ userList: await getUserInfo() })
      take(await countNotices())
      take({ prompts: { ...figures.value.prompts, ...(await heartBeat()) } })
      take({ childrenList: await toolsBadyList() })
    } catch {
      // The user has been told.
    }
    isLoading.value = false
  }

  function forgetNotices() {
    figures.value = { ...figures.value, notifyNum: 0, newNotifyNum: 0 }
  }

  return { figures, isLoading, load, forgetNotices }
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
  const { data } = await sendRequest<{ notify_list: { type: number; num: number }[] }>(command.getNotify, {
    anchor: '',
  })
  const counts = { notifyNum: 0, newNotifyNum: 0 }
  for (const { type, num } of data.body?.notify_list ?? []) {
    counts[COUNTED.includes(type) ? 'notifyNum' : 'newNotifyNum'] += num
  }
  return counts
}

async function heartBeat() {
  const { body } = (await sendRequest<Prompts>(command.heartBeat)).data
  if (body?.prompt_index === 1) showTabDot(HOME_TAB)
  else hideTabDot(HOME_TAB)
  hideTabDot(MY_TAB)
  return body
}

async function toolsBadyList() {
  const { data } = await sendRequest<{ children: ChildInfo[] }>(command.toolsBadyList)
  return data.body?.children
}
