import { type Ref, shallowRef } from 'vue'

/** What the promise brings, and `meanwhile` until then. */
export function promised<Value>(promise: Promise<Value>, meanwhile: Value): Readonly<Ref<Value>> {
  const value = shallowRef(meanwhile)
  promise.then((result) => {
    value.value = result
  })
  return value
}
