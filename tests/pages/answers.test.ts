/*
 * Checks six routes for questions, answers and videos. Question q1009 serves two rows, and the
 * text it shows is also the `cameFor` of the answer's row, so those two must change together.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/community/faqs/question-detail/question-detail': { query: 'questionId=q1009', shows: '教了十二年一年级' },
  '/community/faqs/answer-detail/answer-detail': {
    query: 'answerId=s1601',
    cameFor: '教了十二年一年级',
    shows: '小满就是照这三件事',
  },
  '/community/faqs/invite/invite': { query: 'questionId=q1009&circleId=c107', shows: '丁丁历险记' },
  '/community/video/select-video': { shows: '您的相册视频是空的' },
  '/community/video/publish-video': { query: 'isEdit=1&articleId=t1191', shows: '小满给弟弟讲绘本' },
  '/community/video/video-details': { query: 'id=t1192', shows: '一本书读三遍' },
})
