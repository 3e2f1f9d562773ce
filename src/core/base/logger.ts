/** Messages for developers: the built app is silent. */
export function print(message: string) {
  if (import.meta.env.DEV) console.debug(message)
}

export function error(message: string) {
  if (import.meta.env.DEV) console.error(message)
}
