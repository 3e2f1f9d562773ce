import { onScopeDispose } from 'vue'
import { safely } from '@/kit/safely'

export const eEventType = {
  INDEX_REFRESH_CATEGORY: 1,
  LOGIN_SUCCESS: 2,
  SHOW_GRANT_AUTHORIZATION_TIP: 3,
  HIDE_GRANT_AUTHORIZATION_TIP: 4,
  UPDATE_CUR_SELECTION_ADDRESS: 5,
  UPDATE_TABBAR_NOTIFY_NUM: 7,
  COMMODITY_PAY_SUCCESS: 8,
  COMMODITY_PAY_FAIL: 9,
  WX_NEW_USER_LOGIN: 10,
  SHOW_ACTIVITY_GIFT: 11,
  HIDE_ACTIVITY_GIFT: 12,
  SHOW_NOTICE_TIP: 13,
  HIDE_NOTICE_TIP: 14,
  CLEAR_POST_LINK_GOODS: 15,
  CHANGE_SKIN: 16,
  GET_VIDEO_LIST_COVER: 17,
  POST_THREAD_REPLY: 18,
  EDIT_THREAD_REPLY: 19,
} as const

export const WX_H5_BIND_SUCC = 'wx_h5_bind_succ'

/** What the notice dialog shows. */
export interface Notice {
  content: string
  title?: string
  showCancel?: boolean | number
  cancelText?: string
  showConfirm?: boolean | number
  confirmText?: string
  confirmCallback?: () => void
  cancelCallback?: () => void
}

/** What an event carries; those that aren't listed carry nothing. */
interface EventArguments {
  [eEventType.INDEX_REFRESH_CATEGORY]: [channelId?: number | string]
  [eEventType.SHOW_GRANT_AUTHORIZATION_TIP]: [authLevel?: number]
  [eEventType.SHOW_NOTICE_TIP]: [notice: Notice]
  /** The JSON of a video record */
  [eEventType.GET_VIDEO_LIST_COVER]: [video: string]
  [eEventType.POST_THREAD_REPLY]: [reply: { floor: number }]
  [eEventType.EDIT_THREAD_REPLY]: [contentHtml: string]
}

type EventType = (typeof eEventType)[keyof typeof eEventType] | typeof WX_H5_BIND_SUCC
type Arguments<E extends EventType> = E extends keyof EventArguments ? EventArguments[E] : []
type Handler<E extends EventType> = (...args: Arguments<E>) => unknown

interface Context {
  /** Tells listeners with the same handler apart when one is removed. */
  pageIdentificationCode?: string
}

interface Listener {
  func(...args: unknown[]): unknown
  ctx: Context
}

const registry = new Map<EventType, Set<Listener>>()

function addListener(event: EventType, listener: Listener) {
  const listeners = registry.get(event) ?? new Set()
  registry.set(event, listeners.add(listener))
}

export function registerEvent<E extends EventType>(event: E, func: Handler<E>, ctx: Context = {}) {
  addListener(event, { func, ctx })
}

/** Not used yet. Removes the latest listener with this handler and identification code. */
export function unregisterEvent<E extends EventType>(event: E, func: Handler<E>, ctx: Context = {}) {
  const code = ctx.pageIdentificationCode ?? ''
  const listeners = [...(registry.get(event) ?? [])]
  const match = listeners.findLast((one) => one.func === func && (one.ctx.pageIdentificationCode ?? '') === code)
  if (match) registry.get(event)?.delete(match)
}

/** Calls the listeners at once, in the order of registration; one that joins meanwhile is called last. */
export function sendEvent<E extends EventType>(event: E, ...args: Arguments<E>) {
  for (const { func, ctx } of registry.get(event) ?? []) safely(() => func.apply(ctx, args))
}

/** Listens for as long as the component lives. */
export function useEvent<E extends EventType>(event: E, handler: Handler<E>) {
  const listener = { func: handler, ctx: {} }
  addListener(event, listener)
  onScopeDispose(() => registry.get(event)?.delete(listener))
}
