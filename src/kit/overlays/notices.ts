import { shallowRef } from 'vue'

export interface ToastOptions {
  title: string
  icon?: 'none' | 'success' | 'error'
  /** Milliseconds */
  duration?: number
  position?: 'center' | 'top' | 'bottom'
  /** Blocks touches while it shows */
  mask?: boolean
}

export interface LoadingOptions {
  title?: string
  mask?: boolean
}

export const currentToast = shallowRef<ToastOptions>()
export const currentLoading = shallowRef<LoadingOptions>()

let toastTimer = 0

export function toast(options: ToastOptions) {
  clearTimeout(toastTimer)
  currentToast.value = options
  toastTimer = window.setTimeout(hideToast, options.duration ?? 2000)
}

export function hideToast() {
  currentToast.value = undefined
}

/** There is one loading indicator: showing it again changes it, and one hide ends it. */
export function showLoading(options: LoadingOptions = {}) {
  currentLoading.value = options
}

export function hideLoading() {
  currentLoading.value = undefined
}
