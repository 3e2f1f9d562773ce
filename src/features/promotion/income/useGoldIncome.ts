/*
 * Loads the coin income page by page and keeps the head beside the list up to date. Each
 * successful page overwrites the sum, but rules and prompt time change under conditions.
 */
import { reactive } from 'vue'
import { readBlocks } from '@/core/content/blocks/contentText'
import { onAnotherUser } from '@/core/session/currentUser'
import { USER_AUTH } from '@/core/session/userAuth'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { requestOwn } from '@/core/user/requestOwn'

const LIMIT = 10

/** A distributor's coins. Every page brings the sum of 30 days and the rules with it. */
export function useGoldIncome() {
  const head = reactive<{ coins?: number; rules: string; prompt_ts: number }>({ rules: '', prompt_ts: 0 })

  const list = usePagedList({
    needs: USER_AUTH.AUTH_PHONE,
    async load(anchor) {
      const body = await requestOwn('distributorGoldIncomeDetail', { limit: LIMIT, anchor })
      if (!body) return
      head.coins = body.thirty_days_gold_income
      // Rules without readable blocks don't replace those already there.
      if (readBlocks(body.rules)) head.rules = body.rules
      // An empty page leaves the earlier prompt time standing.
      if (body.income_list.length) head.prompt_ts = body.prompt_ts
      return { items: body.income_list, anchor: body.anchor }
    },
  })

  // Undefined means not known yet, unlike a sum of 0.
  onAnotherUser(() => (head.coins = undefined))

  return { head, list }
}
