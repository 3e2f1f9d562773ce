import type { ChildInfo } from '@/core/session/records'

/** A child as it is saved. The id of a new one is ''. */
export type ChildForm = Omit<ChildInfo, 'id' | 'is_default'> & { id: string }

declare module '@/core/server/contract' {
  interface Commands {
    toolsBadyEdit: Command<ChildForm>
    toolsBadyRemove: Command<{ id: ChildInfo['id'] }>
    toolsBabySetDefault: Command<{ child_id: ChildInfo['id']; is_default: boolean }>
  }
}
