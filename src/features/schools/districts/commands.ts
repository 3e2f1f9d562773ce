import type { CounterpartResult, HousingOfSchool, SchoolsOfAddress, ToolSearchItem } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** `type` is the SchoolLevel to search in. */
    querySchoolList: Command<{ search: string; type: number }, { list?: ToolSearchItem[] }>
    queryHousingList: Command<{ search: string }, { list?: ToolSearchItem[] }>
    getSchoolListByAddress: Command<{ address_id: number }, SchoolsOfAddress>
    getHousingListBySchool: Command<{ school_id: number }, HousingOfSchool>
    /** `type` is the SchoolLevel of the school that is asked about. */
    getUpgradeSchoolList: Command<{ school_id: number; type: number }, CounterpartResult>
  }
}
