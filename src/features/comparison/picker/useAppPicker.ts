/*
 * Loads the viewed apps and the lettered sections of a subject, and keeps the ticks as a list of
 * ids. What is ticked, how many places are left and what gets saved are all derived from these ids
 * and the loaded offer. A search looks through the loaded apps first and asks the server for
 * recommendations when nothing matches. The compared apps come in through storage at setup, and
 * saveChoice puts the new choice back there.
 */
import { computed, ref, shallowRef, watch } from 'vue'
import { requestBody, submit } from '@/core/client/requests'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { usePromised } from '@/core/use/usePromised'
import { useRecord } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import type { LetterSection, OfferedApp } from '../commands'
import { getAppSelect, saveAppSelect } from '../courseContrastMgr'

/** The apps of a subject, and which of them are ticked for the comparison. */
export function useAppPicker(subject_id: string) {
  // tickedIds wraps this very array. Ticks are therefore changed by assigning a new array: a push
  // would alter `compared` too, which the history check below still reads.
  const compared = getAppSelect().map(({ id }) => id)
  /** In the order in which they were ticked */
  const tickedIds = ref(compared)
  const limit = getParamValue(ParamEnum.COMPARISON_MAX_APPS)
  const availableQuantity = usePromised(limit, 0)

  const offer = useRecord(async () => {
    const viewed = (await requestBody('cmdGetUserBrowserApp', { subject_id }))?.list ?? []
    const all = await requestBody('cmdGetSearchBrowserApp', { subject_id })
    // Until the limit is known there are 0 places and no further app can be ticked, so the offer
    // waits for it.
    await limit
    const offersNothingNew = viewed.length === 1 && viewed.every(({ id }) => compared.includes(id))
    return all && { history: offersNothingNew ? [] : viewed, sections: lettersFirst(all.list) }
  })

  const apps = computed(() => offer.value?.sections.flatMap(({ list }) => list) ?? [])
  // An id that is not on offer stays in tickedIds but drops out here, so it takes no place and is
  // not saved: D, Z, B, C without Z on offer count as three.
  const ticked = computed(() => tickedIds.value.flatMap((id) => apps.value.find((app) => app.id === id) ?? []))
  const placesLeft = computed(() => Math.max(availableQuantity.value - ticked.value.length, 0))
  const isTicked = ({ id }: OfferedApp) => ticked.value.some((app) => app.id === id)

  function untick(some: OfferedApp[]) {
    tickedIds.value = tickedIds.value.filter((id) => !some.some((app) => app.id === id))
  }

  // Unticking works even when the limit is reached; a new tick is then ignored.
  function toggle(app: OfferedApp) {
    if (tickedIds.value.includes(app.id)) untick([app])
    else if (placesLeft.value) tickedIds.value = [...tickedIds.value, app.id]
  }

  const searchValue = ref('')
  /** Of the last search; nothing before the first one and once the field is empty */
  const found = shallowRef<{ list: OfferedApp[]; isRecommended?: boolean }>()
  let latestSearch = 0
  watch(searchValue, (text) => {
    if (!text) found.value = undefined
  })

  async function search() {
    const text = searchValue.value.trim().toLowerCase()
    if (!text) return toast({ title: '搜索内容不能为空' })
    const thisSearch = ++latestSearch
    const hits = apps.value.filter(({ name }) => name.toLowerCase().includes(text))
    if (hits.length) {
      found.value = { list: hits }
      return
    }
    const recommended = await requestBody('cmdGetRecommendBrowserApp', { subject_id })
    // The answer is dropped if a later search has begun, or if the field was emptied meanwhile,
    // which has already cleared `found`.
    if (thisSearch === latestSearch && searchValue.value)
      found.value = { list: recommended?.list ?? [], isRecommended: true }
  }

  /** The apps of the history lose their ticks with it. */
  async function clearHistory() {
    if (!offer.value) return
    // This has to come before the history is emptied, because the history tells which ticks go.
    untick(offer.value.history)
    offer.value.history = []
    if (await submit('cmdClearBrowserApp', { subject_id })) toast({ title: '清除成功', icon: 'success' })
  }

  const saveChoice = () => saveAppSelect(ticked.value.map(({ id, name }) => ({ id, name })))

  return { offer, ticked, placesLeft, isTicked, toggle, searchValue, found, search, clearHistory, saveChoice }
}

const lettersFirst = (sections: LetterSection[]) => [
  ...sections.filter(({ first_letter }) => first_letter !== '#'),
  ...sections.filter(({ first_letter }) => first_letter === '#'),
]

/** As much of a name as fits under an icon; Latin letters are narrower. */
export function getAppName(name: string) {
  // Spreading splits by code points, so a surrogate pair is not cut in half. A Latin letter after
  // the fourth character does not count.
  const characters = [...name].slice(0, 4)
  return characters.slice(0, /[a-z]/i.test(characters.join('')) ? 4 : 3).join('')
}
