/** Milliseconds before the second and the third try */
const PAUSES = [500, 1500]

/** Imports a part of the app that isn't there from the start. A phone's network fails for a moment now and then. */
export async function fetchCode<Module>(load: () => Promise<Module>): Promise<Module> {
  for (const pause of PAUSES) {
    try {
      return await load()
    } catch {
      await pauseOrTap(pause)
    }
  }
  return load()
}

/** Whoever taps may be asking for just this part. */
const pauseOrTap = (pause: number) =>
  new Promise<unknown>((resolve) => {
    setTimeout(resolve, pause)
    addEventListener('click', resolve, { capture: true, once: true })
  })
