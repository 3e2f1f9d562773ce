import type { ProductListItem } from '@/features/mall'
import type { AppCourseElements, AppListItem, OnlineApp, OnlineAppQuery, SubjectClassList, ViewedApp } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    getSubjectClassList: Reading<Nothing, SubjectClassList>
    /** Ten apps a page; a search also finds their goods. The server spells the name so. */
    queryOnlieApp: Reading<OnlineAppQuery, { list: AppListItem[]; anchor: string; item_list: ProductListItem[] }>
    shopOnlineAppDetail: Reading<{ app_id: string; is_self_filter: Flag }, OnlineApp>
    /** One entry an app, in the order asked */
    cmdGetAppCourseElements: Reading<{ app_id_array: string[]; subject_id: string }, { list: AppCourseElements[] }>
    /** The apps that the user viewed, newest first; the subject "" stands for all. */
    cmdGetUserBrowserApp: Reading<{ subject_id: string }, { list: ViewedApp[]; prompt_select_more: Flag }>
    cmdClearBrowserApp: Command<{ subject_id: string }, Nothing>
  }
}
