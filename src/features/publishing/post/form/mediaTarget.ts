import type { Ref } from 'vue'
import type { Medium } from '../../text-field/document'
import type { PostDraft } from '../openDraft'

/** What takes media into the text; nothing once the page is closed */
export type MediaTarget = Readonly<Ref<{ insert(medium: Medium): void; blur(): void } | null>>

export const countOf = (type: Medium['type'], { contents }: PostDraft) =>
  contents.filter((item) => item.type === type).length
