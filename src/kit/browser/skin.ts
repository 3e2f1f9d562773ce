/** The tokens of the styles follow this name. */
export function setSkin(name: string) {
  document.documentElement.dataset.skin = name
}
