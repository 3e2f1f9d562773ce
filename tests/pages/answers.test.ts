import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/community/faqs/question-detail/question-detail': { query: 'questionId=q1009', shows: '教了十二年一年级' },
  '/community/faqs/invite/invite': { query: 'questionId=q1009&circleId=c107', shows: '丁丁历险记' },
})
