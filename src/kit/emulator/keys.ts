/**
 * Types the values that the emulator keeps in storage.
 */
declare module '../io/storage' {
  interface StoredValues {
    'emulator.simNumber': string
    'emulator.notificationsOff': boolean
    'emulator.pushClientId': string
  }
}

/**
 * Only in a module does the declaration above add to the existing interface.
 */
export {}
