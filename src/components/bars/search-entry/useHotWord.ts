import { ref } from 'vue'
import { onUserShow } from '@/core/session/currentUser'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { onHide } from '@/kit/pages'
import { getRandomHotSearch } from './hotWords'

const PERIOD = 30_000

/** What others search for, by a HotSearchType: another word every half minute, while the page is seen. */
export function useHotWord(type: number) {
  const hotSearch = ref('')
  const { every } = usePageTimers()
  let stop = () => {}

  async function renew() {
    hotSearch.value = await getRandomHotSearch(type, true)
  }

  onUserShow(() => {
    stop()
    stop = every(PERIOD, renew)
    void renew()
  })
  onHide(() => stop())

  return hotSearch
}
