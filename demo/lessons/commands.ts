import { errorCode } from '../../src/core/server/errorCode.ts'
import { number } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'
import { courseKind } from './browseTimes.ts'

/** The ids of the courses that a user has read, by the kind of course */
export const readCourses = keptByUser('readCourses', () => ({ 1: new Set<string>(), 2: new Set<string>() }))

on('famEduList', { takes: { type: courseKind } }, ({ data, user }) => ({
  state_list: [...readCourses(user.uid)[data.type]],
}))

on('finishFamEdu', { takes: { id: number, type: courseKind } }, ({ data, user }) => {
  readCourses(user.uid)[data.type].add(String(data.id))
})

/** The score of a user's last attempt, by course */
const grades = keptByUser('testGrades', () => new Map<number, number>())

on('getFamEduTestGrade', { takes: { id: number } }, ({ data, user }) => ({
  grade: grades(user.uid).get(data.id) ?? -1,
}))

on('setFamRduTestGrade', { auth: 1, takes: { id: number, grade: number } }, ({ data, user }) => {
  if (data.grade < 0 || data.grade > 100) fail(errorCode.ERR_MSG_PARAM)
  grades(user.uid).set(data.id, data.grade)
})
