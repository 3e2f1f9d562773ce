import { reactive } from 'vue'
import { getParamValue } from '@/core/tables/dataMgr'

const parameters = { titleMin: 2125, titleMax: 2126, selectMin: 2127, selectMax: 2128, selectMaxNum: 2129 }

/** How long a vote's title and options may be, and how many options it takes. The usual numbers stand in at first. */
export function useVoteLimits() {
  const limits = reactive({ titleMin: 1, titleMax: 50, selectMin: 1, selectMax: 40, selectMaxNum: 20, areKnown: false })
  async function load() {
    const entries = Object.entries(parameters).map(async ([name, id]) => [name, await getParamValue(id)])
    Object.assign(limits, Object.fromEntries(await Promise.all(entries)), { areKnown: true })
  }
  void load()
  return limits
}
