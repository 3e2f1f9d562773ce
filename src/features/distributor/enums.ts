/**
 * The id under which the server's parameters hold the path of the invitation picture.
 */
export const eDistributorParam = { INVITE_IMG: 1 } as const
