import { requestBody, submit } from '@/core/client/requests'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { toast } from '@/kit/overlays'
import { MAX_FOLDERS, type StudentStatusFolder } from './records'

// The server only takes all folders at once. Each change starts from its list as it is now, so that none gets lost.

const SAVE_FAILED = '保存失败，请重试'
const DELETE_FAILED = '删除失败，请重试'

export const sendGetStudentStatusList = async () => (await requestBody('getStudentStatusList', {}))?.folder_list

async function foldersToChange(failureText: string) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  const folders = await sendGetStudentStatusList()
  if (!folders) toast({ title: failureText })
  return folders
}

const sendSetStudentStatusList = async (folder_list: StudentStatusFolder[], failureText: string) =>
  (await submit('setStudentStatusList', { folder_list }, failureText))?.folder_list

/**
 * Stores a folder in the place of the one with that key, by default of itself, or else at the end. When there is no
 * room it answers the folders of which one has to give way.
 */
export async function saveFolder(
  folder: StudentStatusFolder,
  key = folder.folder_time,
): Promise<'saved' | 'failed' | StudentStatusFolder[]> {
  const folders = await foldersToChange(SAVE_FAILED)
  if (!folders) return 'failed'
  const placeOf = (time: number) => folders.findIndex(({ folder_time }) => folder_time === time)
  // It is there already when only the reply to an earlier try was lost.
  const place = placeOf(folder.folder_time) < 0 ? placeOf(key) : placeOf(folder.folder_time)
  if (place < 0 && folders.length >= MAX_FOLDERS) return folders
  const changed = place < 0 ? [...folders, folder] : folders.with(place, folder)
  return (await sendSetStudentStatusList(changed, SAVE_FAILED)) ? 'saved' : 'failed'
}

/** Answers the folders that are left; nothing after a failure. */
export async function deleteFolder(key: number) {
  const others = (await foldersToChange(DELETE_FAILED))?.filter(({ folder_time }) => folder_time !== key)
  return others && sendSetStudentStatusList(others, DELETE_FAILED)
}
