import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'
import type { AskRewardItem, BalanceInfo } from './records'

export type Wallet = ReturnType<typeof useWallet>

const requestInfo = (anchor = '') => requestBody('baclanceInfo', { anchor, page_size: 10 })

/** The balance, the terms of a cash-out, and the questions with a reward, whose every page brings the terms anew. */
export function useWallet() {
  const profile = useRecord(() => getUserInfo('', { is_balance_reset: 1 }), { auto: false })
  const terms = ref<BalanceInfo>()
  let loading: Promise<unknown> | undefined

  async function loadPage(anchor: string) {
    const info = await requestInfo(anchor)
    if (!info) return
    terms.value = info
    return { items: info.ask_list, anchor: info.anchor }
  }

  const questions = usePagedList<AskRewardItem>({ load: loadPage, auto: false })

  function loadTerms() {
    if (!terms.value) return questions.refresh()
    return questions.state === 'more' || questions.state === 'failed' ? questions.more() : loadPage('')
  }

  /** Also adds the next page of questions, while there is one. */
  function load() {
    loading = Promise.all([profile.refresh(), loadTerms()])
    return loading
  }

  /** Waits for what is on its way, and asks once more for what has failed. Answers whether all is there. */
  async function whenLoaded() {
    const isLoaded = () => Boolean(profile.value && terms.value)
    await loading
    if (!isLoaded()) await load()
    return isLoaded()
  }

  async function recountCashOuts() {
    const info = await requestInfo()
    if (info && terms.value) terms.value.is_cash_out = info.is_cash_out
  }

  return { profile, terms, questions, load, whenLoaded, recountCashOuts }
}
