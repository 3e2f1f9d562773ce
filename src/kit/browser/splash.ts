/**
 * Looks the element up anew each time; closing it again does nothing.
 */
const splash = () => document.getElementById('splash')

export const isSplashShown = () => splash() !== null

export const closeSplash = () => splash()?.remove()
