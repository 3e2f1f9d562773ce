import { computed, reactive, ref } from 'vue'
import { submitOnce } from '@/core/client/once'
import { errorCode } from '@/core/client/requests'
import { sum } from '@/core/format/numbers'
import { unixNow } from '@/core/format/time'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { voteMgr } from '@/features/publishing'

/** The user's part in a vote */
export function useVote(vote: voteMgr.VoteInfo) {
  const hasEnded = vote.end_time > 0 && vote.end_time <= unixNow()
  const select_item = ref([...vote.select_item])
  const isDefine = ref(vote.select_item.length > 0)
  const counts = reactive(vote.select_list.map(({ count }) => count))
  const participants = ref(vote.participants)
  const total = computed(() => sum(counts))

  /** Chooses an option or takes it back. A single choice moves on; with all choices made nothing else can be chosen. */
  function selectVoteItem(index: number) {
    if (isDefine.value || hasEnded) return
    const chosen = select_item.value
    if (chosen.includes(index)) select_item.value = chosen.filter((item) => item !== index)
    else if (vote.select_num === 1) select_item.value = [index]
    else if (chosen.length < vote.select_num) select_item.value = [...chosen, index]
  }

  /** Adds the user's choice to the results, or takes it out again. */
  function countChoice(step: 1 | -1) {
    isDefine.value = step === 1
    participants.value += step
    for (const index of select_item.value) counts[index]! += step
  }

  /** Shows the choice that the server has of the user, if there is one. */
  async function showCounted() {
    const [latest] = (await voteMgr.queryVote([vote.vote_id])) ?? []
    if (!latest?.select_item.length) return
    select_item.value = latest.select_item
    participants.value = latest.participants
    latest.select_list.forEach(({ count }, index) => {
      counts[index] = count
    })
    return {}
  }

  /** The results show at once, and go again when the vote was refused. */
  async function defineVoteItem() {
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE) || isDefine.value || !select_item.value.length) return
    countChoice(1)
    const choice = { vote_id: vote.vote_id, select_list: select_item.value }
    const once = { codes: [errorCode.ERR_MSG_PARAM], always: true, findOutcome: showCounted }
    if (!(await submitOnce('voteLog', choice, once))) countChoice(-1)
  }

  return {
    options: computed(() =>
      vote.select_list.map(({ content }, index) => ({
        content,
        count: counts[index]!,
        percent: percentOf(counts[index]!, total.value),
        isChosen: select_item.value.includes(index),
      })),
    ),
    participants,
    canVote: computed(() => !isDefine.value && select_item.value.length > 0),
    showsResults: computed(() => isDefine.value || hasEnded),
    hasEnded,
    selectVoteItem,
    defineVoteItem,
  }
}

const percentOf = (count: number, total: number) => (count ? ((100 * count) / total).toFixed(1) : '0')
