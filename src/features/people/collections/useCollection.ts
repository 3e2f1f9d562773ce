import { computed, ref, watch } from 'vue'
import { isGone } from '@/core/client/gone'
import { sendChange } from '@/core/client/requests'
import { articleClass } from '@/core/content/enums'
import { isMarked } from '@/core/content/people/marks'
import { getNumberType } from '@/core/format/numbers'
import { useRecord } from '@/core/use/useRecord'
import { onPullDown } from '@/kit/pages'
import { useCountedList } from '../content/useCountedList'
import { type CollectionItem, type CollectionKind, collectionKinds } from './collectionKinds'

function useCollectionTab({ label, load, open }: CollectionKind) {
  const counted = useCountedList(load, ({ id }) => !isMarked('collection', id, true))
  watch(
    () => counted.list.left.filter(({ id }) => isGone(id)),
    (deleted, before) => deleted.filter((item) => !before.includes(item)).forEach(leaveCollection),
  )
  return {
    label,
    counted,
    open,
    get name() {
      return counted.total === undefined ? label : `${label}（${getNumberType(counted.total)}）`
    },
  }
}

export type CollectionTab = ReturnType<typeof useCollectionTab>

const CLASS_BY_LETTER: Partial<Record<string, number>> = {
  f: articleClass.info,
  s: articleClass.answer,
  d: articleClass.diaryBook,
}

/** The server keeps in the collection what was deleted. */
const leaveCollection = ({ id }: CollectionItem) =>
  sendChange('collectOperate', { type: CLASS_BY_LETTER[id.charAt(0)] ?? articleClass.thread, id, operateType: 0 })

/** What the user has collected, in a tab for each kind that has entries. A kind that failed keeps a tab for its retry. */
export function useCollection() {
  const all = collectionKinds.map(useCollectionTab)
  const tabs = computed(() => all.filter(({ counted }) => counted.total !== 0 && counted.list.state !== 'empty'))

  /** Which kinds have a tab is known once all have come. */
  const areTabsKnown = ref(false)

  /** It's there with the first kind that has entries. */
  const firstPages = useRecord(async () => {
    areTabsKnown.value = false
    const loads = all.map(({ counted }) => counted.list.restart())
    void Promise.all(loads).then(() => {
      areTabsKnown.value = true
    })
    for (const [place, { counted }] of all.entries()) {
      await loads[place]
      if (counted.list.items.length) return true
    }
    return all.some(({ counted }) => counted.list.state !== 'failed') || undefined
  })

  const chosen = ref('')
  const current = computed<CollectionTab | undefined>(
    () => tabs.value.find(({ label }) => label === chosen.value) ?? tabs.value[0],
  )

  onPullDown(() =>
    firstPages.value && current.value ? current.value.counted.list.refreshFromTop() : firstPages.restart(),
  )

  return { firstPages, areTabsKnown, tabs, chosen, current }
}
