import { computed, ref } from 'vue'
import { requestBody, submit } from '@/core/client/requests'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { oneAtATime } from '@/core/use/oneAtATime'
import { usePromised } from '@/core/use/usePromised'
import { useRecord } from '@/core/use/useRecord'

const ALL_SUBJECTS = { subject_id: '' }
const USUAL_MAX_COUNT = 10

/** The apps that the user viewed lately, read anew each time the page shows. */
export function useViewedApps() {
  /** The server asks to point at "更多". */
  const isShowMore = ref(false)

  const maxCount = usePromised(getParamValue(ParamEnum.VIEWED_APPS_MAX_COUNT), USUAL_MAX_COUNT)
  const history = useRecord(
    async () => {
      const body = await requestBody('cmdGetUserBrowserApp', ALL_SUBJECTS)
      if (!body) return
      isShowMore.value = Boolean(body.prompt_select_more)
      return body.list
    },
    { everyShow: true },
  )

  const clearHistory = oneAtATime(async () => {
    await submit('cmdClearBrowserApp', ALL_SUBJECTS)
    history.value = []
  })

  return {
    viewedApps: computed(() => history.value?.slice(0, maxCount.value) ?? []),
    /** Whether there may still come some, which push down what is under them */
    areAwaited: computed(() => history.state === 'loading' && !history.value),
    isShowMore,
    clearHistory,
  }
}
