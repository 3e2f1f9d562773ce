/*
 * Holds one folder while the user ticks its documents, and decides when it has to be saved. The
 * record loads the districts first, then finds or builds the folder and pairs it with its
 * district; the document list is derived from that pair. Ticks chosen elsewhere arrive through
 * `useChoice` and change the folder in place. Saving either returns to the main page or fills
 * `fullList`, after which `save` is called again with the key of the folder to overwrite. Leaving
 * with unsaved ticks is held back by a question.
 */
import { computed, ref } from 'vue'
import { stringToJsonObject } from '@/core/base/jsonParser'
import { packDataToUrlArg } from '@/core/format/text'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useChoice } from '@/core/use/useChoice'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { listOf, number, shaped } from '@/kit/check'
import { ask } from '@/kit/overlays'
import { back, onLeave, push, type Query, replace, stack } from '@/kit/pages'
import type { DocumentDetail } from './documents/documentDetail'
import { districtOf, documentsOf, type FolderDocument, getNewTestFolderInfo } from './folders'
import type { StudentStatusFolder } from './records'
import { type District, loadDistricts } from './schoolroll'
import { saveFolder, sendGetStudentStatusList } from './studentMgr'

/**
 * `states` comes from the address and can hold anything, so its parsed form is checked before a
 * folder is built from it.
 */
const isRun = listOf(shaped({ id: number, select: number, currentId: number }))

/**
 * One string for all ticks, in list order, so that two moments can be compared: states 1, 0 and 1
 * give '101'.
 */
const marksOf = ({ files_list }: StudentStatusFolder) => files_list.map(({ state }) => state).join('')

/** The folder that a query names: a saved one by `id`, or the new one of the run in `states`. */
export function useFolder({ id, states = '', share }: Query) {
  const shareQuery = share === '1' ? { share: 1 } : {}
  /** Of which the user is asked to overwrite one */
  const fullList = ref<StudentStatusFolder[]>()
  /** It is made once, so that it keeps its ticks when a visitor signs in to save it. */
  let newFolder: StudentStatusFolder | undefined

  // Nothing means that the list could not be loaded, MISSING that it was loaded without this
  // folder or that `states` is no valid run. The caller passes both on unchanged, so the two must
  // stay distinct.
  async function findFolder(districts: District[]) {
    if (id) {
      const folders = await sendGetStudentStatusList()
      return folders && (folders.find(({ folder_time }) => folder_time === Number(id)) ?? MISSING)
    }
    const run = stringToJsonObject(states)
    newFolder ??= isRun(run) ? getNewTestFolderInfo(districts, run) : undefined
    return newFolder ?? MISSING
  }

  const record = useRecord(
    async () => {
      const districts = await loadDistricts()
      const folder = await findFolder(districts)
      if (!folder || folder === MISSING) return folder
      const district = districtOf(districts, folder)
      // The marks are taken as a string here because the folder itself is changed by later ticks.
      // A folder whose district is unknown counts as missing.
      return district ? { folder, district, savedMarks: marksOf(folder) } : MISSING
    },
    { isForm: true },
  )

  keepTyped('folder', () => record.value?.folder)

  const documents = computed(() => (record.value ? documentsOf(record.value.district, record.value.folder) : []))

  useChoice(
    'fileState',
    ({ id, state }) => {
      // Writes into the loaded folder itself, which is what `save` sends and `marksOf` compares.
      // An id that is not in the list changes nothing.
      const entry = record.value?.folder.files_list.find((file) => file.id === id)
      if (entry) entry.state = state
    },
    () => record.value !== undefined,
  )

  function openDocument(document: FolderDocument) {
    if (!record.value) return
    const { Id: areaId, Area: areaName } = record.value.district
    const detail: DocumentDetail = { ...document, areaId, areaName }
    void push('/packageTools/student_status/student_status_file', { file: packDataToUrlArg(detail) })
  }

  function backMain() {
    // Goes back when the main page is already open below, so that it is not opened a second time;
    // otherwise this page is replaced by it.
    if (stack().some(({ route }) => route.includes('student_status_main'))) void back()
    else void replace('/packageTools/student_status/student_status_main', shareQuery)
  }

  const store = oneAtATime(saveFolder)

  /** With a key, in the place of that folder. */
  async function save(key?: number) {
    if (!record.value || !checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    const outcome = await store(record.value.folder, key)
    if (outcome === 'saved') backMain()
    else if (Array.isArray(outcome)) fullList.value = outcome
  }

  async function askToSave(leave: () => unknown) {
    const [yes, no] = await Promise.all([getTextById('common_save'), getTextById('common_not_save')])
    const wantsToSave = await ask('即将退出工具，是否保存？', yes, no)
    if (wantsToSave) await save()
    else if (wantsToSave === false) leave()
  }

  /** True when there is something to lose, and the user is asked first. */
  function holdsBack(leave: () => unknown = backMain) {
    // A new folder is unsaved even without a tick. A saved one is unsaved only while its marks
    // differ, so ticking '100' to '110' and back again asks nothing.
    const isUnsaved = record.value !== undefined && (!id || marksOf(record.value.folder) !== record.value.savedMarks)
    if (isUnsaved) void askToSave(leave)
    return isUnsaved
  }
  onLeave(holdsBack)

  const testAgain = () => replace('/packageTools/student_status/student_status_tools', shareQuery)

  return { record, documents, fullList, openDocument, save, testAgain }
}
