/** What an icon sheet shows: its icons, the reasons of a report, or how to share in WeChat. */
export type SheetView = 'icons' | 'report' | 'guide'
