// Forwards to the address in "vevozeva" with the rest of the query, which can hold a login code: only to the app and to
// the hosts of its web build. The build writes `schemes` into settings.js.
const hosts = [location.host]

const query = new URLSearchParams(location.search)
const address = query.get('vevozeva')
query.delete('vevozeva')

if (address) {
  const target = new URL(address, location.href)
  const rest = query.toString()
  if (rest) target.search += target.search ? `&${rest}` : rest
  const isOwnHost = /^https?:$/.test(target.protocol) && hosts.includes(target.host)
  if (isOwnHost || schemes.includes(target.protocol)) location.replace(target)
}
