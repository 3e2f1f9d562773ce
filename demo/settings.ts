/*
 * Gives each SettingName a fixed value for the demo. The Record type makes the compiler demand an
 * entry for every name, so a new setting needs a value here too. Most addresses are bare paths and
 * so resolve against the host the app runs on.
 */
import type { SettingName } from '../src/settings.ts'

/**
 * The four VITE_SIGN_ settings read their values from this object, so code that imports the marks
 * directly and code that reads the settings can't disagree.
 */
export const demoSignMarks = { itemSeparator: '&', joiner: '=', arraySeparator: ',', tokenLabel: 'token=' }

/** The settings of every build but the shipped one: the demo back end answers at the app's own address. */
export const demoSettings: Record<SettingName, string> = {
  VITE_CONFIG_URL: '/ver_check',
  VITE_VERSION_URL: '/cmd_get_version_info',
  VITE_APK_URL: '/download.aspx?type=2',
  VITE_APP_STORE_URL: 'itms-apps://apps.apple.com/cn/app/id1000000000',
  VITE_APP_MARKET_URL: '/o/simple.jsp?pkgname=com.velmora.app',
  VITE_APP_SCHEME: 'velmora',
  VITE_WECHAT_SCHEME: 'wx0123456789abcdef',
  VITE_WECHAT_APP_ID: 'wx0123456789abcdef',
  VITE_UNIVERSAL_LINK: '/ulink/iosapp.html',
  VITE_AUTHORS_URL: '/author/',
  VITE_OPERATIONS_PHONE: '400-000-0000',
  VITE_PACKAGE_KEY: '',
  VITE_MAP_TILE_URL: '/cdn/tiles/{z}/{x}/{y}.svg',
  VITE_MAP_ATTRIBUTION: '示意地图',
  VITE_MAP_LINK_URL: '',
  VITE_LEGAL_RIGHTS: '© Velmora 版权所有',
  VITE_LEGAL_SITE_NUMBER: '京ICP备00000000号',
  VITE_LEGAL_COMPANY: 'Velmora 教育科技有限公司',
  VITE_LEGAL_POLICE_NUMBER: '京公网安备 00000000000000号',
  VITE_SIGN_ITEM_SEPARATOR: demoSignMarks.itemSeparator,
  VITE_SIGN_JOINER: demoSignMarks.joiner,
  VITE_SIGN_ARRAY_SEPARATOR: demoSignMarks.arraySeparator,
  VITE_SIGN_TOKEN_LABEL: demoSignMarks.tokenLabel,
}
