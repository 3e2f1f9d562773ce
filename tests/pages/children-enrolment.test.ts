/*
 * Checks six routes on school enrolment. The first is opened as a visitor without a query; four
 * others pick their content by `Id`, with a capital, and the document page by `link`, `name` and
 * `Area`.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/packageTools/young_ascending_small/young_ascending_small': { as: 'visitor', shows: '石景山区' },
  '/packageTools/young_ascending_small/admission_process': { query: 'Id=6', shows: '石景山区' },
  '/packageTools/young_ascending_small/time_arrangement': { query: 'Id=4', shows: '入学咨询' },
  '/packageTools/young_ascending_small/policy_document': { query: 'Id=7', shows: '门头沟区入学常见问题' },
  '/packageTools/young_ascending_small/policy_document_detail': {
    query: 'link=policy_haidian&name=入学意见&Area=海淀区',
    shows: '住房要求',
  },
  '/packageTools/young_ascending_small/exchange_questions_answers': { query: 'Id=3', shows: '幼升小时间表' },
})
