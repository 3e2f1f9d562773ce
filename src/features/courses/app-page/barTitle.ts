import { shorten } from '@/core/format/text'
import type { OnlineApp } from '../records'

const LONGEST_TITLE = 12

/** What stands in the title bar of an app's page; `usual` until the app is there. */
export const barTitle = (app: Pick<OnlineApp, 'title'> | undefined, usual: string) =>
  shorten(app?.title ?? usual, LONGEST_TITLE)
