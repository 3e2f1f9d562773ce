/**
 * Numbers the phone systems; "as const" keeps the literal types.
 */
export const eDeviceSystemType = { Android: 1, IOS: 2 } as const
