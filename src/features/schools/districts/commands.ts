import type { CounterpartResult, HousingOfSchool, SchoolsOfAddress, ToolSearchItem } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** `type` is the SchoolLevel to search in. */
    querySchoolList: Reading<{ search: string; type: number }, { list?: ToolSearchItem[] }>
    queryHousingList: Reading<{ search: string }, { list?: ToolSearchItem[] }>
    getSchoolListByAddress: Reading<{ address_id: number }, SchoolsOfAddress>
    getHousingListBySchool: Reading<{ school_id: number }, HousingOfSchool>
    /** `type` is the SchoolLevel of the school that is asked about. */
    getUpgradeSchoolList: Reading<{ school_id: number; type: number }, CounterpartResult>
  }
}
