import { type InjectionKey, inject, onScopeDispose, provide } from 'vue'
import type { ElementNode } from './markup/parseMarkup'

type Pictures = () => ElementNode[]

const sharedGallery: InjectionKey<Set<Pictures>> = Symbol('gallery')

/** Makes one gallery of the pictures of all rich texts inside a component, in the order in which the texts appear. */
export const shareGallery = () => provide(sharedGallery, new Set())

/** The pictures that a user swipes through from a rich text: its own, and those of texts that share its gallery. */
export function useGallery(own: Pictures): Pictures {
  const texts = inject(sharedGallery, new Set())
  texts.add(own)
  onScopeDispose(() => texts.delete(own))
  return () => [...texts].flatMap((pictures) => pictures())
}
