export { appScoreMgr } from './appScoreMgr'
export { default as KsAppScore } from './rating/KsAppScore.vue'
export { default as RatingForm } from './rating/RatingForm.vue'
export { default as ThreadScore } from './rating/ThreadScore.vue'
