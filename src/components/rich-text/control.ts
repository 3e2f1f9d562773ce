/** Makes a control of an element of the text, whose own box must stay as the markup has it. */
export const controlOf = (role: 'button' | 'link', onClick: (event: Event) => void) => ({
  role,
  tabindex: 0,
  onClick,
  onKeydown({ key, target, currentTarget }: KeyboardEvent) {
    if (key === 'Enter' && target === currentTarget) (target as HTMLElement).click()
  },
})
