/** The values of a build. The demo back end, for which these stand, answers at the app's own address. */
export const settings = {
  /** Where the app learns the addresses of its servers */
  configUrl: '/ver_check',
  contentUrl: '/cdn/',
  apkUrl: '/download.aspx?type=2',
  appStore: 'itms-apps://apps.apple.com/cn/app/id1000000000',
  versionUrl: '/cmd_get_version_info',
  /** The public key of resource packages (ECDSA P-256, SPKI in base64). Without a key none is installed. */
  packageKey: '',
  /** Links from outside that open the app */
  appScheme: 'velmora',
  wechatScheme: 'wx0123456789abcdef',
  universalLink: 'https://www.velmora.example/ulink/iosapp.html',
}
