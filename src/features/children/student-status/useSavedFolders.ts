/*
 * Lists the saved folders, each with a flag that tells whether its documents still fit its
 * district, and routes the user onward. The list is loaded anew on every show, and each new value
 * of it runs `checkInitGoTo`, which may lead to the questionnaire. Deleting goes to the server
 * first and then takes the folder out of the local list.
 */
import { watch } from 'vue'
import { sendEvent } from '@/core/phone/statistics'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'
import { ask, showModal } from '@/kit/overlays'
import { onShow, push, replace, usePage } from '@/kit/pages'
import { checkFolderIntegrity, districtOf } from './folders'
import type { StudentStatusFolder } from './records'
import { loadDistricts } from './schoolroll'
import { deleteFolder, sendGetStudentStatusList } from './studentMgr'

const QUESTIONNAIRE = '/packageTools/student_status/student_status_tools'

/** The user's folders of known districts. Whoever has none is led on to the questionnaire. */
export function useSavedFolders() {
  const { options, active } = usePage('/packageTools/student_status/student_status_main')
  let areaToTest = options.areaId

  const folders = useRecord(
    async () => {
      const [districts, stored] = await Promise.all([loadDistricts(), sendGetStudentStatusList()])
      // Stays undefined after a failed request, so a failure is not mistaken for an empty list and
      // does not lead to the questionnaire.
      return stored?.flatMap((folder) => {
        const district = districtOf(districts, folder)
        return district ? [{ folder, isWhole: checkFolderIntegrity(district, folder) }] : []
      })
    },
    { everyShow: true },
  )

  function checkInitGoTo() {
    // The list may change while another page is on top, and navigating then would disturb that
    // page.
    if (!folders.value || !active.value) return
    if (areaToTest) void push(QUESTIONNAIRE, { areaId: areaToTest })
    else if (!folders.value.length) void replace(QUESTIONNAIRE, options.share || options.scene ? { share: 1 } : {})
    // The area from the address counts once; otherwise coming back from the questionnaire would
    // push it again.
    areaToTest = undefined
  }

  watch(() => folders.value, checkInitGoTo)

  onShow(() => sendEvent('onPageShow', { route: 'StudentTools' }))

  const remove = oneAtATime(({ folder_time }: StudentStatusFolder) => deleteFolder(folder_time))

  function drop(gone: StudentStatusFolder) {
    // Assigning a new list triggers the watcher too, so dropping the last folder leads on to the
    // questionnaire.
    folders.value = folders.value?.filter(({ folder }) => folder.folder_time !== gone.folder_time)
  }

  async function askToDelete(folder: StudentStatusFolder) {
    if ((await ask(`确定要删除${folder.folder_area}学籍文件吗？`)) && (await remove(folder))) drop(folder)
  }

  async function open(folder: StudentStatusFolder, isWhole: boolean) {
    if (isWhole) return void push('/packageTools/student_status/student_status_folder', { id: folder.folder_time })
    // Deletion starts before the message appears. If it fails, confirming the message tries once
    // more, and the folder leaves the list only after one of the two succeeded. The emptied list
    // that answers the deletion of a last folder is still truthy.
    const isDeleted = await remove(folder)
    showModal({
      content: `${folder.folder_area}学籍政策已更改，所需文件已变更，请重新测试`,
      showCancel: false,
      success: async () => (isDeleted || (await remove(folder))) && drop(folder),
    })
  }

  return { folders, open, askToDelete, startTest: () => push(QUESTIONNAIRE) }
}
