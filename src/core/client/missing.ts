/** What a load answers when the server says that there is no such thing; trying again would not help. */
export const MISSING = Symbol('missing')
