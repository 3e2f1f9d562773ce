/** 0 in the foreground, 1 in the background. */
export let appState: 0 | 1 = 0

export function setAppState(state: 0 | 1) {
  appState = state
}
