/*
 * Answers the commands with which the app picks apps to compare within a subject. Each one starts
 * from comparable, then ranks by hot_score, groups by letter or counts what is left.
 */
import { number, text } from '../../src/kit/check.ts'
import { type App, isOfSubject, listedApps } from '../courses/apps.ts'
import { subjects } from '../courses/classes.ts'
import { on } from '../frame/commands.ts'

const SUBJECT = { subject_id: text }
const RECOMMENDED = 5

const comparable = (subjectId: string) =>
  listedApps.filter((app) => isOfSubject(app, subjectId) && !app.isKeptFromComparison)

/**
 * The filter in comparable has made a new array, so sorting in place leaves the order of
 * listedApps alone.
 */
const hottest = (subjectId: string, count: number) =>
  comparable(subjectId)
    .sort((one, other) => other.hot_score - one.hot_score)
    .slice(0, count)

const offered = ({ id, title, pic }: App) => ({ id, name: title, pic })

// A subject with a single comparable app is left out, as a comparison needs two.
on('cmdGetContainAppSubjectList', {}, () => ({
  list: subjects.filter(({ id }) => comparable(id).length > 1).map(({ id, name }) => ({ id, name })),
}))

on('cmdGetUserHotApp', { takes: { ...SUBJECT, num: number } }, ({ data }) => ({
  list: hottest(data.subject_id, data.num).map(({ id }) => id),
}))

on('cmdGetRecommendBrowserApp', { takes: SUBJECT }, ({ data }) => ({
  list: hottest(data.subject_id, RECOMMENDED).map(offered),
}))

on('cmdGetSearchBrowserApp', { takes: SUBJECT }, ({ data }) => {
  const apps = comparable(data.subject_id)
  // The Set leaves one heading per letter; within a heading the apps keep the order of listedApps.
  const letters = [...new Set(apps.map(({ letter }) => letter))].sort()
  return {
    list: letters.map((first_letter) => ({
      first_letter,
      list: apps.filter(({ letter }) => letter === first_letter).map(offered),
    })),
  }
})
