import { reactive } from 'vue'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'

const parameters = {
  titleMin: ParamEnum.VOTE_TITLE_MIN_LENGTH,
  titleMax: ParamEnum.VOTE_TITLE_MAX_LENGTH,
  selectMin: ParamEnum.VOTE_OPTION_MIN_LENGTH,
  selectMax: ParamEnum.VOTE_OPTION_MAX_LENGTH,
  selectMaxNum: ParamEnum.VOTE_MAX_OPTIONS,
}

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
