import { computed, ref, shallowRef } from 'vue'
import { stringToJsonObject } from '@/core/base/jsonParser'
import { requestBody } from '@/core/client/requests'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { usePromised } from '@/core/use/usePromised'
import { MISSING, useRecord } from '@/core/use/useRecord'
import type { AppCourseElements, SubjectDetail } from '@/features/courses'
import { type Check, listOf, text } from '@/kit/check'
import type { Query } from '@/kit/pages'
import { convert_list_rsp_to_my_list } from './contrastMatrix'
import {
  changeSubjectAndApp,
  getAppSelect,
  getContrastHistory,
  getSubjectAndApp,
  isNamed,
  saveAppSelect,
} from './courseContrastMgr'

/** A comparison takes at least so many apps. */
export const FEWEST_APPS = 2

/**
 * The apps that stand side by side, for the page that was opened with this query. One that `hasBegun` before a reload goes
 * on with what was chosen or compared last.
 */
export function useComparison(query: Query, hasBegun = false) {
  // What an earlier visit has left must not join this comparison.
  if (!hasBegun) saveAppSelect()

  const isShare = Boolean(query.share)
  const linkedSubject = parsed(query.subjectDetail, isNamed)
  const subject = shallowRef<SubjectDetail | undefined>(linkedSubject)
  const anchorageAppId = ref(query.appId ?? '')
  const isApplyingChoice = ref(false)
  const limit = getParamValue(ParamEnum.COMPARISON_MAX_APPS)
  /** By subject and app: what was loaded once is not asked for again. */
  const mapApp = new Map<string, AppCourseElements>()

  /** In column order. It is missing as long as there is no subject. */
  const apps = useRecord(loadApps)
  const matrix = computed(() => convert_list_rsp_to_my_list(apps.value ?? []))
  const ids = computed(() => matrix.value.app_list.map(({ id }) => id))

  async function loadApps(): Promise<AppCourseElements[] | typeof MISSING | undefined> {
    if (apps.value) return apps.value
    if (!isShare) subject.value ??= lastSubject()
    const asked = subject.value
    if (!asked) return MISSING
    const first = await firstIds(asked)
    const loaded = first && (await elementsOf(asked, first))
    if (loaded && asked === subject.value) {
      saveAppSelect()
      remember(loaded)
    }
    return loaded
  }

  async function firstIds(asked: SubjectDetail) {
    const chosen = getAppSelect().map(({ id }) => id)
    if (chosen.length) return chosen
    if (asked === linkedSubject && !hasBegun) {
      if (query.appId) return withHotRival(query.appId, asked)
      const shared = parsed(query.appList, listOf(text))
      if (isShare && shared?.length && shared.length <= (await limit)) return shared
    }
    const past = getContrastHistory(asked.id)
    return past.length ? past : hotApps(asked)
  }

  async function elementsOf({ id: subject_id }: SubjectDetail, appIds: string[]) {
    const key = (appId: string) => `${subject_id}/${appId}`
    const app_id_array = appIds.filter((id) => !mapApp.has(key(id)))
    if (app_id_array.length) {
      const body = await requestBody('cmdGetAppCourseElements', { app_id_array, subject_id })
      if (!body) return
      for (const app of body.list) mapApp.set(key(app.app_id), app)
    }
    return appIds.flatMap((id) => mapApp.get(key(id)) ?? [])
  }

  function remember(compared: AppCourseElements[]) {
    const appIds = compared.map(({ app_id }) => app_id)
    if (subject.value) changeSubjectAndApp(subject.value, appIds)
  }

  function compare(compared: AppCourseElements[]) {
    apps.value = compared
    if (!ids.value.includes(anchorageAppId.value)) anchorageAppId.value = ''
    remember(compared)
  }

  function confirmSubject({ id, name }: SubjectDetail) {
    saveAppSelect()
    subject.value = { id, name }
    anchorageAppId.value = ''
    isApplyingChoice.value = false
    return apps.restart()
  }

  /** Takes over what the app picker has left. Apps that stay keep their columns, and a failure changes nothing. */
  async function applyChoice() {
    if (!apps.value) return // The first load takes it.
    const chosen = getAppSelect().map(({ id }) => id)
    saveAppSelect()
    const asked = subject.value
    const wanted = [...new Set([...ids.value.filter((id) => chosen.includes(id)), ...chosen])]
    if (!asked || !wanted.length || String(wanted) === String(ids.value)) return
    isApplyingChoice.value = true
    const loaded = await elementsOf(asked, wanted)
    if (asked !== subject.value) return
    isApplyingChoice.value = false
    if (loaded?.length) compare(loaded)
  }

  const only = (appId: string) => apps.value?.filter(({ app_id }) => app_id === appId) ?? []
  const allBut = (appId: string) => apps.value?.filter(({ app_id }) => app_id !== appId) ?? []

  /** The anchored app moves to the front and stays there when it is released. The history keeps the former order. */
  function toggleAnchor(appId: string) {
    anchorageAppId.value = appId === anchorageAppId.value ? '' : appId
    if (anchorageAppId.value) apps.value = [...only(appId), ...allBut(appId)]
  }

  return {
    isShare,
    subject,
    apps,
    matrix,
    anchorageAppId,
    isApplyingChoice,
    maxAppLength: usePromised(limit, 0),
    confirmSubject,
    applyChoice,
    toggleAnchor,
    deleteApp: (appId: string) => compare(allBut(appId)),
  }
}

/** A link may come from anywhere: a value of another form counts as absent. */
function parsed<Value>(json: string | undefined, isSound: Check<Value>) {
  const value = json && stringToJsonObject(json)
  return isSound(value) ? value : undefined
}

function lastSubject() {
  const last = getSubjectAndApp().at(-1)
  return last && { id: last.subject_id, name: last.subject_name }
}

const hotApps = async ({ id }: SubjectDetail) =>
  (await requestBody('cmdGetUserHotApp', { subject_id: id, num: FEWEST_APPS }))?.list

async function withHotRival(appId: string, subject: SubjectDetail) {
  const hot = await hotApps(subject)
  const rival = hot?.find((id) => id !== appId)
  return hot && (rival ? [appId, rival] : [appId])
}
