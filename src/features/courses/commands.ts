import type { ProductListItem } from '@/features/mall'
import type { AppCourseElements, AppListItem, OnlineApp, OnlineAppQuery, SubjectClassList, ViewedApp } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    getSubjectClassList: Command<Nothing, SubjectClassList>
    /** Ten apps a page; a search also finds their goods. The server spells the name so. */
    queryOnlieApp: Command<OnlineAppQuery, { list: AppListItem[]; anchor: string; item_list: ProductListItem[] }>
    shopOnlineAppDetail: Command<{ app_id: string; is_self_filter: Flag }, OnlineApp>
    /** One entry an app, in the order asked */
    cmdGetAppCourseElements: Command<{ app_id_array: string[]; subject_id: string }, { list: AppCourseElements[] }>
    /** The apps that the user viewed, newest first; the subject "" stands for all. */
    cmdGetUserBrowserApp: Command<{ subject_id: string }, { list: ViewedApp[]; prompt_select_more: Flag }>
    cmdClearBrowserApp: Command<{ subject_id: string }, Nothing>
  }
}
