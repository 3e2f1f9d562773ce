/*
 * Adds one child and deletes another. Adding starts at the empty address of the form, deleting at
 * the list, from which the steps open the child's own page.
 */
import { press, says, shownPage } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

/**
 * Both outcomes are read from this list: 小麦 has to appear in it, and its cards have to be without
 * 谷雨.
 */
const CHILDREN = '/#/packageTools/children_files/children_files'

await checkTroubles({
  'adding a child': {
    at: '/#/packageTools/children_files/edit_file',
    steps: ({ type }) => type('孩子昵称', '小麦'),
    taps: ['保存'],
    sends: 'toolsBadyEdit',
    succeeds: '保存成功',
    refusal: ['ERR_WEIXIN_CONTENT_SECURITY', '孩子昵称包含屏蔽词'],
    truth: [CHILDREN, '小麦'],
  },
  'deleting a child': {
    at: CHILDREN,
    async steps({ page }) {
      await press(page, /谷雨/)
      // Waits for the child's page to show its content before 删除 is tapped.
      await says(page, '孩子生日')
    },
    taps: ['删除', '确认'],
    sends: 'toolsBadyRemove',
    succeeds: '删除成功',
    refusal: ['ERR_MSG_PARAM', '删除失败，请重试'],
    truth: [CHILDREN, (page) => shownPage(page).locator('.cards:not(:has-text("谷雨"))').waitFor()],
  },
})
