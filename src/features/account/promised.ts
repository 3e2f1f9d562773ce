import { type Ref, shallowRef } from 'vue'

/** What the promise brings, and `meanwhile` until then. A picture goes without: an empty address is a broken one. */
export function promised<Value>(promise: Promise<Value>): Readonly<Ref<Value | undefined>>
export function promised<Value>(promise: Promise<Value>, meanwhile: Value): Readonly<Ref<Value>>
export function promised<Value>(promise: Promise<Value>, meanwhile?: Value) {
  const value = shallowRef(meanwhile)
  promise.then((result) => {
    value.value = result
  })
  return value
}
