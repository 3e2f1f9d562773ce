let pauseLatest = () => {}

/** Pauses the film that played before, and remembers how to pause the one that starts. */
export function playAlone(pause: () => void) {
  if (pauseLatest !== pause) pauseLatest()
  pauseLatest = pause
}
