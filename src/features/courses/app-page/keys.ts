import type { SubjectDetail } from '../records'

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** For each education app the subject that its page showed last */
    subjectStorage: { app_id: string; subjectDetail: SubjectDetail }[]
  }
}
