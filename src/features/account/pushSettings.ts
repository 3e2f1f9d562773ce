/*
 * Brings the push switches on the screen in line with the phone's permission and the server's
 * record. load() asks the phone, then the server, fills isOn and sends the state back; change()
 * flips one switch and sends the whole list again. Both directions use the switches flattened from
 * sections, so one that is added there is read and sent as well. load() has to come first, since
 * change() builds its list from isOn, which is empty until then.
 */
import { reactive, ref } from 'vue'
import { judgmentAuthorityPush, openPushAuthority } from '@/core/phone/nativeBridge'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import { push_notify_sub_type, push_notify_type } from './enums'

type SwitchKey = keyof typeof push_notify_sub_type

/**
 * The group gives the type that is sent for all switches of the section, the key of a switch its
 * sub_type.
 */
interface Section {
  title: string
  group: keyof typeof push_notify_type
  switches: { key: SwitchKey; label: string }[]
}

export const sections: Section[] = [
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

/**
 * The switch order in the group shop becomes { key: 'order', type: push_notify_type.shop,
 * sub_type: push_notify_sub_type.order }. The order of the sections is also the order of the list
 * sent.
 */
const switches = sections.flatMap(({ group, switches }) =>
  switches.map(({ key }) => ({ key, type: push_notify_type[group], sub_type: push_notify_sub_type[key] })),
)

// On the wire
const ON = 0
/**
 * Zero is on, so testing a status for truth would read it backwards. The same two values serve for
 * a single kind and for push_notify_status.
 */
const OFF = 1

/** The keys of the switches that are on; nothing when the server doesn't tell. Who never changed any has all on. */
async function queryPushStatus() {
  // A failed request becomes null, so it ends at the same return as a refusal.
  const response = await sendRequest<{ list?: { sub_type: number; status: number }[] }>(command.queryPushStatus).catch(
    () => null,
  )
  if (!checkRsp(response?.data)) return
  const { list = [] } = response.data.body
  // Matches by sub_type alone, and any status but 0 is off. A kind without an entry counts as on,
  // so with just { sub_type: 7, status: 1 } order is left out and the others stay.
  const isOff = (key: SwitchKey) =>
    list.some((entry) => entry.sub_type === push_notify_sub_type[key] && entry.status !== ON)
  return switches.map(({ key }) => key).filter((key) => !isOff(key))
}

export function usePushSettings() {
  const state = ref<'loading' | 'loaded' | 'failed'>('loading')
  const isOn = reactive(new Set<SwitchKey>())
  /** The phone shows no notifications of the app. */
  const showPush = ref(false)

  async function load() {
    showPush.value = !judgmentAuthorityPush()
    // If the phone refuses, the server isn't asked, and the empty list still leads to 'loaded'.
    const keys = showPush.value ? [] : await queryPushStatus()
    // An empty array is truthy, so a user with everything off has loaded; undefined alone means
    // failure.
    state.value = keys ? 'loaded' : 'failed'
    if (!keys) return
    // A repeated load would otherwise keep switches that have since been turned off.
    isOn.clear()
    for (const key of keys) isOn.add(key)
    // Reached after a successful load only: after a failure, isOn doesn't show what the server
    // holds.
    updatePushStatus()
  }

  /** While the phone refuses, the server learns just that, and every kind counts as on. */
  function updatePushStatus() {
    // isOn is empty while the phone refuses, so without the test of showPush all kinds would be
    // sent as off.
    const list = switches.map(({ key, type, sub_type }) => ({
      type,
      sub_type,
      status: showPush.value || isOn.has(key) ? ON : OFF,
    }))
    // Not awaited, and a failure is dropped: the switch stays as the user set it.
    sendRequest(command.updatePushStatus, { push_notify_status: showPush.value ? OFF : ON, list }).catch(() => {})
  }

  function change(key: SwitchKey) {
    // Leaves isOn alone. showPush is read anew in load(), so a permission given in the settings
    // takes effect after another load.
    if (showPush.value) return void openPushAuthority()
    // delete() answers false for a key that wasn't there, which makes this a toggle.
    if (!isOn.delete(key)) isOn.add(key)
    updatePushStatus()
  }

  return { state, isOn, showPush, load, change }
}
