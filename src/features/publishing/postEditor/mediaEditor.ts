import type { Ref } from 'vue'
import type { Medium } from '../editor/document'
import type { PostDraft } from './openDraft'

/** The editor that media go into; none once its page is closed */
export type MediaEditor = Readonly<Ref<{ insert(medium: Medium): void; blur(): void } | null>>

export const countOf = (type: Medium['type'], { contents }: PostDraft) =>
  contents.filter((item) => item.type === type).length
