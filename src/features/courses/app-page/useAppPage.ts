import { computed } from 'vue'
import { loadOnlineApp } from '@/core/content/onlineApp'
import { getTextById } from '@/core/tables/dataMgr'
import { useRecord } from '@/core/use/useRecord'
import { onGoodsGone } from '@/features/mall'
import { toast } from '@/kit/overlays'
import { barTitle } from './barTitle'

/** The app of an app's page, kept in step with the user's score and with goods that turn out to be gone. */
export function useAppPage(appId: string) {
  const app = useRecord(() => loadOnlineApp(appId, 0))

  const navbarTitle = computed(() => barTitle(app.value, '应用详情'))

  /** The own score shows at once; the grade and its bars follow from the server. */
  function takeScore(score: number, reviewId: string) {
    if (app.value) Object.assign(app.value, { self_star: score, self_app_reviews_id: reviewId })
    void app.refresh()
  }

  onGoodsGone(async (gone) => {
    if (!app.value?.items.some(({ id }) => id === gone)) return
    app.value.items = app.value.items.filter(({ id }) => id !== gone)
    toast({ title: await getTextById('goods_down') })
  })

  return { app, navbarTitle, takeScore }
}
