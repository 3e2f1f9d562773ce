/*
 * Turns a table of district rules into a list with one entry for each row, in the order of the
 * table's keys. The two readers differ only in the table and the column pairs that they hand to
 * getRuleList.
 */
import { getDataTable, type TableKey, type TableName } from '@/core/tables/dataMgr'

/** The rules of one district */
export interface ToolRule {
  id: TableKey
  area: string
  itemList: { way: string; detail: string }[]
}

/** What a table holds for an item that the district doesn't have */
const NO_CONTENT = '0'

async function getRuleList(name: TableName, columns: [way: string, detail: string][]): Promise<ToolRule[]> {
  const table = await getDataTable(name)
  return table.getKeyList().map((id) => {
    // A missing row or cell becomes '' and not '0', so such an item stays in the list.
    const cell = (column: string) => String(table.getRowByKey(id)?.[column] ?? '')
    const items = columns.map(([way, detail]) => ({ way: cell(way), detail: cell(detail) }))
    // The detail alone decides; its title goes with it.
    return { id, area: cell('Area'), itemList: items.filter(({ detail }) => detail !== NO_CONTENT) }
  })
}

export const getHousingRules = () =>
  getRuleList('house_school_rules', [
    ['Basic', 'Detail1'],
    ['Rank', 'Detail2'],
    ['SchoolRoll', 'Detail3'],
  ])

export const getCounterpartRules = () =>
  getRuleList('tools_junior_rules', [
    ['Basic', 'Basicdetail'],
    ['Way1', 'Detail1'],
    ['Way2', 'Detail2'],
    ['Way3', 'Detail3'],
    ['Way4', 'Detail4'],
  ])
