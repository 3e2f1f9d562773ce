import { computed, reactive, ref, shallowRef } from 'vue'
import { requestBody, sendChange } from '@/core/client/requests'
import { checkIslogin, USER_AUTH } from '@/core/session/userAuth'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { loadMyCircles, loadRecommended, loadSections, type Tile } from './sections'

/** What the community tab shows: the channels, the user's own circles, or on the first visit a choice of circles. */
export function useCommunity() {
  const isSignedIn = computed(() => checkIslogin(USER_AUTH.AUTH_PHONE))
  const channels = useRecord(loadSections, { auto: false })
  const myCircles = useRecord(async () => (isSignedIn.value ? loadMyCircles() : []), { auto: false })
  /** False until it is known whether the chooser comes first */
  const isDecided = ref(false)
  /** There while the chooser is up */
  const recommendList = shallowRef<Tile[]>()
  let latestVisit = 0

  const loadMissing = oneAtATime(
    async () => {
      if (!channels.value?.isComplete) await channels.refresh()
    },
    { isQuiet: true },
  )

  /** Asks first for what stands on top: the chooser, or the user's own circles. */
  async function show() {
    const visit = ++latestVisit
    if (isSignedIn.value) {
      await myCircles.refresh()
      const recommended = await circlesForNewcomer()
      // The chooser comes once in a lifetime, so it must not go up on a tab that was left meanwhile.
      if (visit !== latestVisit) return
      recommendList.value = recommended
      if (recommended) sendChange('cmdEnterCommunity', {})
    }
    isDecided.value = true
    await loadMissing()
  }

  /** The channels show at once that they load. */
  const retry = () => Promise.all([loadMissing(), show()])

  function hide() {
    latestVisit++
    closeChooser()
  }

  function closeChooser() {
    recommendList.value = undefined
  }

  function showFollowed() {
    closeChooser()
    return myCircles.restart()
  }

  return reactive({
    isSignedIn,
    channels,
    myCircles,
    isDecided,
    recommendList,
    show,
    retry,
    hide,
    closeChooser,
    showFollowed,
  })
}

export type Community = ReturnType<typeof useCommunity>

async function circlesForNewcomer() {
  const profile = await requestBody('myInfo', { author_id: '' })
  return profile && !profile.enter_community ? loadRecommended() : undefined
}
