import type { SettingName } from '../src/settings.ts'

export const demoSignMarks = { itemSeparator: '&', joiner: '=', arraySeparator: ',', tokenLabel: 'token=' }

/** The settings of every build but the shipped one: the demo back end answers at the app's own address. */
export const demoSettings: Record<SettingName, string> = {
  VITE_CONFIG_URL: '/ver_check',
  VITE_VERSION_URL: '/cmd_get_version_info',
  VITE_APK_URL: '/download.aspx?type=2',
  VITE_APP_STORE_URL: 'itms-apps://apps.apple.com/cn/app/id1000000000',
  VITE_APP_SCHEME: 'velmora',
  VITE_WECHAT_SCHEME: 'wx0123456789abcdef',
  VITE_UNIVERSAL_LINK: '/ulink/iosapp.html',
  VITE_PACKAGE_KEY: '',
  VITE_MAP_TILE_URL: '/cdn/tiles/{z}/{x}/{y}.svg',
  VITE_MAP_ATTRIBUTION: '示意地图',
  VITE_MAP_LINK_URL: '',
  VITE_SIGN_ITEM_SEPARATOR: demoSignMarks.itemSeparator,
  VITE_SIGN_JOINER: demoSignMarks.joiner,
  VITE_SIGN_ARRAY_SEPARATOR: demoSignMarks.arraySeparator,
  VITE_SIGN_TOKEN_LABEL: demoSignMarks.tokenLabel,
}
