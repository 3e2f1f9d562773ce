import type { InjectionKey } from 'vue'
import type { ElementNode } from './markup/parseMarkup'

export interface ImageSettings {
  /** Room in px at both sides of a picture */
  padding?: number
  /** False loads all pictures at once. */
  lazyLoad?: boolean
  /** The first picture is what the reader looks at first, and comes before all others. */
  hasLead?: boolean
  /** Where pictures without a host of their own lie, with the final slash */
  domain?: string
}

/** What the parts of a rich text ask of the whole. */
export interface RichTextView {
  imageProp(): ImageSettings
  isLead(picture: ElementNode): boolean
  /** Whether its links, pictures and videos take taps */
  takesTaps(): boolean
  /** Whether a tap on the picture shows it over the whole screen */
  opens(picture: ElementNode): boolean
  navigate(href: string, event: Event): void
  preview(picture: ElementNode, event: Event): void
  playVideo(id: string): void
  imageLoaded(picture: ElementNode, width: number, height: number): void
}

export const richTextView: InjectionKey<RichTextView> = Symbol('rich text')

/** The app's own pictures, such as a play mark, are addressed as "./static/…". */
export const isOwnPicture = (picture: ElementNode) => picture.attr.src.startsWith('.')

/** A picture that stands for a video names it in its class. */
export const videoIdOf = (picture: ElementNode) => /^video-(\S+)/.exec(picture.classStr)?.[1]
