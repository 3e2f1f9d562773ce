/*
 * Keeps each user's folders of school documents, with the answers that led to them and the state
 * of each document. Two users start with folders built by `folder` from compact lists of answer
 * and document ids; the others start with none. Saving replaces the whole list, so a folder that
 * the request leaves out is gone.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import {
  DISTRICT_STEP,
  MAX_FOLDERS,
  type StudentStatusFolder,
} from '../../src/features/children/student-status/records.ts'
import { listOf, number, onOff, shaped, text } from '../../src/kit/check.ts'
import { DAY, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'
import { districts } from '../schools/districts.ts'
import { documentRows } from './documents.ts'
import { NEXT_ENTRY } from './studentStatus.ts'

/** No district asks for it any more. */
const DROPPED_DOCUMENT = 14

/** An answer's id is that of its question with one more digit. */
function folder(area: string, daysAgo: number, answers: number[], files: number[], ready: number): StudentStatusFolder {
  const folder_time = now() - daysAgo * DAY
  // Dropping the last digit gives the question: the answers 11, 23, 51, 62 and 141 belong to the
  // questions 1, 2, 5, 6 and 14.
  const questions = [DISTRICT_STEP, ...answers.map((answer) => Math.floor(answer / 10))]
  // The district comes first, in step with `DISTRICT_STEP` above, so both lists have the same
  // length and can be paired by place.
  const choices = [districts.find(({ name }) => name === area)?.id ?? 0, ...answers]
  const nameOf = (id: number) => documentRows().find(({ Id }) => Id === id)?.Name ?? '居委会居住证明'
  // Each step points to the next question through `currentId`, and the last one has 0. The first
  // `ready` files count as done, so 4 marks the documents 1, 2, 3 and 5 of the first seed.
  return {
    folder_name: `${area}${folder_time * 1000}`,
    folder_time,
    folder_area: area,
    folder_question_state_list: choices.map((select, place) => ({
      id: questions[place]!,
      select,
      currentId: questions[place + 1] ?? 0,
    })),
    files_list: files.map((id, place) => ({
      id,
      time: 0,
      name: nameOf(id).replace('{1}', String(NEXT_ENTRY)),
      state: place < ready ? 1 : 0,
    })),
  }
}

/**
 * The seeds are functions, so the clock is read when a user's folders are built and not when the
 * module loads.
 */
const SEEDS: Partial<Record<string, () => StudentStatusFolder[]>> = {
  10001: () => [folder('朝阳区', 12, [11, 23, 51, 62, 141], [1, 2, 3, 5, 31, 21, 12, 13, 51], 4)],
  10007: () => [
    folder('海淀区', 40, [11, 21, 31, 131], [1, 2, 3, 5, 11, 51], 6),
    folder('西城区', 200, [11, 22, 42, 131], [1, 2, 3, 5, 12, DROPPED_DOCUMENT, 13, 51], 2),
    folder('通州区', 3, [12, 21, 32, 131], [1, 2, 3, 5, 4, 11, 51], 0),
  ],
}

const foldersOf = keptByUser('student-status folders', (uid) => ({ folder_list: SEEDS[uid]?.() ?? [] }))

const storedFolder = shaped({
  folder_name: text,
  folder_time: number,
  folder_area: text,
  folder_question_state_list: listOf(shaped({ id: number, select: number, currentId: number })),
  files_list: listOf(shaped({ id: number, time: number, name: text, state: onOff })),
})

on('getStudentStatusList', {}, ({ user }) => foldersOf(user.uid))

on('setStudentStatusList', { auth: 2, takes: { folder_list: listOf(storedFolder) } }, ({ data, user }) => {
  // The limit is checked before the write, so a list that is too long leaves the stored one in
  // place.
  if (data.folder_list.length > MAX_FOLDERS) fail(errorCode.ERR_MSG_PARAM)
  // The stored object itself is changed, so the next listing returns the new folders.
  return Object.assign(foldersOf(user.uid), { folder_list: data.folder_list })
})
