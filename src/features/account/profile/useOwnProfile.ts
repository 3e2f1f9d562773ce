import { computed } from 'vue'
import { type LoadedRecord, useRecord } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'

/** The signed-in user's profile. An answer that names nobody counts as a failure. */
export async function loadOwnProfile() {
  const profile = await getUserInfo()
  return profile?.uid ? profile : undefined
}

/** It is loaded anew at every show, by choice for users of a level only. */
export const useOwnProfile = (needs?: number) => useRecord(loadOwnProfile, { needs, everyShow: true })

/** A text of a record, to be read and changed. It follows the record, which a refresh replaces while the user is away. */
export const textOf = <Field extends string>(record: LoadedRecord<Record<NoInfer<Field>, string>>, field: Field) =>
  computed({
    get: (): string => record.value?.[field] ?? '',
    set(text) {
      if (record.value) record.value[field] = text
    },
  })
