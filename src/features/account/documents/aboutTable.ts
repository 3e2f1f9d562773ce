import { getDataTable } from '@/core/tables/dataMgr'

/** The documents that the about screen lists, each with its rich text. */
export const getAboutTable = () => getDataTable<{ Id: number | string; Name: string; Detail: string }>('about')
