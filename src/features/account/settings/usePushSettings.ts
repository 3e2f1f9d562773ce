import { computed, ref } from 'vue'
import { requestBody, sendChange, submit } from '@/core/client/requests'
import { judgmentAuthorityPush, openPushAuthority } from '@/core/phone/nativeBridge'
import { USER_AUTH } from '@/core/session/userAuth'
import { useRecord } from '@/core/use/useRecord'
import { push_notify_sub_type, push_notify_type } from '../enums'
import { useOwnProfile } from '../profile/useOwnProfile'

type SwitchKey = keyof typeof push_notify_sub_type

interface Section {
  title: string
  group: keyof typeof push_notify_type
  switches: { key: SwitchKey; label: string }[]
}

const sections: Section[] = [
  {
    title: '社区动态',
    group: 'community',
    switches: [
      { key: 'new_fans', label: '新粉丝' },
      { key: 'like_fav', label: '点赞、收藏' },
      { key: 'commented', label: '评论' },
      { key: 'invite_answer', label: '有人邀请我回答问题' },
      { key: 'new_answer', label: '我的提问/关注的问题有新的回答' },
      { key: 'focus_user_post', label: '关注的作者发表了新内容' },
    ],
  },
  {
    title: '商城消息',
    group: 'shop',
    switches: [
      { key: 'order', label: '我的订单动态' },
      { key: 'customer', label: '客服消息' },
    ],
  },
  {
    title: '收益通知',
    group: 'income',
    switches: [
      { key: 'new_income', label: '有新收益' },
      { key: 'incomed', label: '收益到账' },
    ],
  },
  { title: '分销通知', group: 'distributor', switches: [{ key: 'distributor', label: '分销中心通知' }] },
  { title: '系统通知', group: 'system', switches: [{ key: 'system', label: '系统消息' }] },
]

const switches = sections.flatMap(({ group, switches }) =>
  switches.map(({ key }) => ({ key, type: push_notify_type[group], sub_type: push_notify_sub_type[key] })),
)

// The server's status for a switch
const ON = 0
const OFF = 1

/** The keys of the switches that are on; nothing when the server doesn't tell. They are all on until one is changed. */
async function queryPushStatus() {
  const status = await requestBody('queryPushStatus', {})
  if (!status) return
  const isOff = (sub_type: number) => status.list?.some((entry) => entry.sub_type === sub_type && entry.status !== ON)
  return switches.filter(({ sub_type }) => !isOff(sub_type)).map(({ key }) => key)
}

export function usePushSettings() {
  /** The phone shows no notifications of the app. */
  const showPush = ref(false)
  /** The switches that are on as far as the server knows */
  let saved: SwitchKey[] = []
  let latestChange = 0

  const settings = useRecord(
    async () => {
      showPush.value = !judgmentAuthorityPush()
      const on = showPush.value ? [] : await queryPushStatus()
      if (!on) return
      saved = on
      sendChange('updatePushStatus', statusOf(on))
      return { on }
    },
    { needs: USER_AUTH.REGISTED, everyShow: true },
  )

  const profile = useOwnProfile(USER_AUTH.REGISTED)
  /** Those from the distributors' on come once it is known whether the user is one. */
  const shownSections = computed(() => {
    const place = sections.findIndex(({ group }) => group === 'distributor')
    if (profile.state === 'loading') return sections.slice(0, place)
    return profile.value?.distributor === 1 ? sections : sections.toSpliced(place, 1)
  })

  /** While the phone refuses, the server learns just that, and every kind counts as on. */
  const statusOf = (on: SwitchKey[]) => ({
    push_notify_status: showPush.value ? OFF : ON,
    list: switches.map(({ key, type, sub_type }) => ({
      type,
      sub_type,
      status: showPush.value || on.includes(key) ? ON : OFF,
    })),
  })

  /** The switch moves at once, and moves back when the server doesn't take the change. */
  async function change(key: SwitchKey) {
    const shown = settings.value
    if (!shown || showPush.value) return void openPushAuthority()
    const thisChange = ++latestChange
    const on = shown.on.includes(key) ? shown.on.filter((other) => other !== key) : [...shown.on, key]
    shown.on = on
    if (await submit('updatePushStatus', statusOf(on))) saved = on
    else if (thisChange === latestChange) shown.on = saved
  }

  return { settings, shownSections, showPush, change }
}
