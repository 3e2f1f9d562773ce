/*
 * Checks eight publishing routes. Only the first names an account, as it edits the existing
 * article d1012; the pickers after it mostly take `editorType=0`, and two of them also need an
 * app's id.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/community/post/post': { as: '13800000019', query: 'isEdit=1&articleId=d1012', shows: '都在画房子和树' },
  '/community/post/post-select': { query: 'editorType=0', shows: '所属圈子' },
  '/community/post/score-cost': { query: 'editorType=0', shows: '进行打分' },
  '/community/post/vote': { shows: '选项一' },
  '/community/post/circle': { query: 'editorType=0', shows: '幼升小互助' },
  '/community/post/ks-circle-score': { query: 'app_id=a1&editorType=0', shows: '课程内容' },
  '/community/post/associated-goods': { query: 'appId=a1', shows: '系统课' },
  '/community/selectCategory/selectCategory': { query: 'editorType=0', shows: '幼升小' },
})
