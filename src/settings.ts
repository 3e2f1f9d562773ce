/** The demo back end, for which the values stand, answers at the app's own address. Tests read them in Node too. */
const origin = globalThis.location?.origin

/** The values of a build. */
export const settings = {
  /** Where the app learns the addresses of its servers */
  configUrl: '/ver_check',
  apkUrl: `${origin}/download.aspx?type=2`,
  appStore: 'itms-apps://apps.apple.com/cn/app/id1000000000',
  versionUrl: '/cmd_get_version_info',
  /** The public key of resource packages (ECDSA P-256, SPKI in base64). Without a key none is installed. */
  packageKey: '',
  /** Links from outside that open the app */
  appScheme: 'velmora',
  wechatScheme: 'wx0123456789abcdef',
  universalLink: `${origin}/ulink/iosapp.html`,
}
