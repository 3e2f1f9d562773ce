import { errorCode } from '../../src/core/server/errorCode.ts'
import { fail } from '../frame/commands.ts'
import { dice } from '../pictures/dice.ts'
import { classNamed, kinds, subjects } from './classes.ts'
import { mathsApps } from './data/mathsApps.ts'
import { otherApps } from './data/otherApps.ts'
import { iconOf, type Seed } from './data/seed.ts'
import { choicesOf } from './filters.ts'

const WITH_TEACHERS = ['直播课', '辅导答疑']

/** What the seed leaves out is drawn by chance, the same way in every run. */
function appFrom(seed: Seed) {
  const { pick, some, between } = dice(seed.id)
  const kind = classNamed(kinds, seed.kind)
  const hasTeachers = WITH_TEACHERS.includes(kind.name)
  const isPaid = hasTeachers || Boolean(seed.goods)
  const isForMaths = mathsApps.includes(seed)
  const choices = [
    pick(choicesOf('收费方式').filter(({ name }) => !isPaid || name !== '完全免费')),
    ...some(
      choicesOf('学习目标').filter(({ name }) => name !== '竞赛拓展' || (isForMaths && seed.ages[1] > 9)),
      2,
    ),
    ...some(choicesOf('课后服务'), between(2, 4)),
    pick(choicesOf('教材版本')),
    ...some(choicesOf('授课老师'), hasTeachers ? 1 : 0),
    ...choicesOf('适用设备').slice(0, between(2, 4)),
  ]
  return {
    ...seed,
    pic: iconOf(seed),
    subjects: seed.subjects.map((name) => classNamed(subjects, name)),
    kind,
    goods: seed.goods ?? [],
    /** The ids of the filter choices that it meets. The range group goes by `weeklyLessons` instead. */
    choices: choices.map(({ _id }) => _id),
    weeklyLessons: pick(hasTeachers ? [1, 2, 3] : [3, 5, 6, 7, 10, 14]),
    hot_score: seed.reputation && between(600, 48_000),
    download_score: seed.reputation && between(20_000, 3_000_000),
  }
}

export type App = ReturnType<typeof appFrom>

/** The education apps, also those that were withdrawn */
export const apps = [...mathsApps, ...otherApps].map(appFrom)

/** What lists and searches offer */
export const listedApps = apps.filter(({ isWithdrawn }) => !isWithdrawn)

export const appById = (id: string) => apps.find((app) => app.id === id)

/** The app, unless there is none with that id: then the command ends. */
export const existingApp = (id: string) => appById(id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)

/** The subject "" stands for all subjects. */
export const isOfSubject = (app: App, subjectId: string) =>
  !subjectId || app.subjects.some(({ id }) => id === subjectId)
