export type AndroidPermission = `android.permission.${'ACCESS_FINE_LOCATION' | 'WRITE_EXTERNAL_STORAGE'}`

declare module '@/core/session/temporaryConfig' {
  /** True once the app has explained why it needs the permission */
  interface TemporaryValues extends Record<AndroidPermission, boolean> {}
}

declare module '@/kit/io/storage' {
  interface StoredValues {
    device_id: string
  }
}
