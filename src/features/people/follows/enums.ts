/** What a user follows; an address names the kind to show first as `tabType`. */
export const eFocusFansTabType = { user: 0, school: 1, question: 2, circle: 3 } as const
