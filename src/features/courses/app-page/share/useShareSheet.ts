/*
 * Holds the data being shared and derives the sheet's props from them, so that having data and
 * being open are one state.
 */
import { computed, shallowRef } from 'vue'
import { type ShareData, type ShareItem, setupShareData } from '@/core/share/share'
import { shareBy } from './shareApp'

/** The share sheet of a screen, which places `<CommonOperate v-if="sheet" v-bind="sheet" />`. */
export function useShareSheet() {
  const offered = shallowRef<ShareData>()

  async function openSheet(data: Promise<ShareData>) {
    // The sheet opens once the data have arrived; if the promise fails, the state stays as it was.
    offered.value = await data
    setupShareData(offered.value)
  }

  function onClose() {
    offered.value = undefined
  }

  const sheet = computed(() => {
    const data = offered.value
    return data && { share: true, onOnShare: (item: ShareItem) => shareBy(item, data), onClose }
  })

  return { sheet, openSheet }
}
