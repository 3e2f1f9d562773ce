import { ref } from 'vue'
import { usePageTimers } from '@/core/use/usePageTimers'
import { onUserShow } from '@/core/user/currentUser'
import { getRandomHotSearch, HotSearchType } from '@/features/search'
import { onHide } from '@/kit/pages'

const PERIOD = 30_000

/** What others search for in the mall: another word every half minute, while the page is seen. */
export function useHotWord() {
  const hotSearch = ref('')
  const { every } = usePageTimers()
  let stop = () => {}

  async function renew() {
    hotSearch.value = await getRandomHotSearch(HotSearchType.market)
  }

  onUserShow(() => {
    stop()
    stop = every(PERIOD, renew)
    void renew()
  })
  onHide(() => stop())

  return hotSearch
}
