/** The http(s) address of a maker's site, or nothing. One without a scheme is taken as https. */
export function websiteAddress(website = ''): string | undefined {
  const address = website.trim()
  if (/^https?:\/\//i.test(address)) return address
  const hasOtherScheme = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(address)
  return address && !hasOtherScheme ? `https://${address.replace(/^\/+/, '')}` : undefined
}
