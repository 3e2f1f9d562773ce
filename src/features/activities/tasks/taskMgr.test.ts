/*
 * Loads two small tables through the fake server and checks the conditions, the filter and the
 * lookups built from them.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import * as taskMgr from './taskMgr'

const table = (data: object[]) => () => ({ title_info: [{ col_name: 'Id', col_type: 'vindex' }], data })

test('two callers load each row once, with the conditions that name a known kind', async () => {
  fakeServer(
    {},
    {
      task_finish_type: table([3, 5].map((Type) => ({ Id: Type, Type, Name: `第${Type}种` }))),
      task_template: table([
        { Id: 1, Type: 1020, IsEable: 1, ConditionType: ' 5 , 3,0,99,' },
        { Id: 2, Type: 2020, IsEable: 1, ConditionType: 3 },
        { Id: 3, Type: 1021, IsEable: 0, ConditionType: '' },
      ]),
    },
  )
  await Promise.all([taskMgr.init(), taskMgr.init()])

  // Of " 5 , 3,0,99," only 5 and 3 remain, in that order: 0 and the empty end are dropped, and no
  // row has the type 99.
  const conditions = taskMgr.getTaskTemplateList().map(({ conditionList }) => conditionList.map(({ name }) => name))
  expect(conditions).toEqual([['第5种', '第3种'], ['第3种'], []])
  expect(taskMgr.getNewbieTaskTemplateList()).toEqual([taskMgr.getTaskTemplateByType(1020)])
  expect(taskMgr.getTaskTemplateById(4)).toBeNull()
})
