export { appScoreMgr } from './appScoreMgr'
export { default as RatingForm } from './components/RatingForm.vue'
export { default as ThreadScore } from './components/ThreadScore.vue'
