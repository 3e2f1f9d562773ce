import { type Ref, shallowRef } from 'vue'

/**
 * A ref with what the promise brings, and `meanwhile` until then. Leave that out for the address of a picture: an `<img>`
 * with an empty one looks broken.
 */
export function usePromised<Value>(promise: Promise<Value>): Readonly<Ref<Value | undefined>>
export function usePromised<Value>(promise: Promise<Value>, meanwhile: Value): Readonly<Ref<Value>>
export function usePromised<Value>(promise: Promise<Value>, meanwhile?: Value) {
  const value = shallowRef(meanwhile)
  promise.then((result) => {
    value.value = result
  })
  return value
}
