import type { ChildInfo } from '@/core/session/records'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The child whose records the list is opened for */
    heightManage: { firstChildId: ChildInfo['id'] }
    /** The child that an inherited height was linked to, until the height page has shown it */
    heightResult: { firstChildId: ChildInfo['id'] }
    /** A child's newest record has changed, so its verdict is announced once. */
    showAssess: boolean
  }
}
