export interface SelectedApp {
  id: string
  name: string
  /** The user wants to change this one. */
  checked?: boolean
}

export interface PastComparison {
  subject_id: string
  subject_name: string
  /** In column order */
  app_id_array: string[]
}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** The apps on their way from the comparison to the app picker, and back */
    selectApp: SelectedApp[]
    /** For each user the last comparison of every subject, the most recent one last */
    contrastInfo: { uid: string; appInfo: PastComparison[] }[]
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/course-comparison/select-app': { subject_id?: string }
    '/mall-sub-pack/course-comparison/course-contrast': {
      comeFrom?: number
      share?: 1
      subjectDetail?: string
      appList?: string
      appId?: string
    }
  }
}
