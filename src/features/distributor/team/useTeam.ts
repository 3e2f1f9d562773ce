import { computed, ref } from 'vue'
import { onPhoneUserShow } from '@/core/session/currentUser'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { getDirectDistributorDetail, getDirectDistributorList } from '../distributorClient'
import type { DirectDistributor } from '../records'

const PAGE_SIZE = 20

const NO_TEAM = '您还没有直属分销员，快去邀请好友成为分销员吧'

/** The user's direct distributors. Every show loads on, and asks again for a team that was empty. */
export function useTeam() {
  const level = ref(0)
  const prompt_ts = ref(0)

  const team = usePagedList({
    needs: USER_AUTH.AUTH_PHONE,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const page = await getDirectDistributorList(anchor, PAGE_SIZE)
      if (!page) return
      level.value = page.level
      prompt_ts.value = page.prompt_ts
      return { items: page.list, anchor: page.anchor }
    },
  })
  onPhoneUserShow(() => (team.state === 'empty' ? team.refresh() : team.more()))

  return {
    team,
    isNew: ({ join_time }: DirectDistributor) => join_time > prompt_ts.value,
    emptyText: computed(() =>
      level.value ? `${NO_TEAM}，\n好友成为分销员后，可以为你带来额外的团队管理收益！` : NO_TEAM,
    ),
  }
}

/** One member, and her orders that earned the user a bonus. Each page brings the member anew. */
export function useTeamMember(uid: string) {
  const member = ref<DirectDistributor>()

  const orders = usePagedList({
    needs: USER_AUTH.AUTH_PHONE,
    pageSize: PAGE_SIZE,
    async load(anchor) {
      const page = await getDirectDistributorDetail(uid, anchor, PAGE_SIZE)
      if (!page) return
      member.value = page
      return { items: page.list, anchor: page.anchor }
    },
  })

  return { member, orders }
}
