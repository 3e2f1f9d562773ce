import { version, versionCode, versionStamp } from '../package.json'

/** .env.example explains each of them. */
export type SettingName =
  | `VITE_${'CONFIG' | 'VERSION' | 'APK' | 'APP_STORE' | 'APP_MARKET'}_URL`
  | `VITE_${'APP' | 'WECHAT'}_SCHEME`
  | 'VITE_WECHAT_APP_ID'
  | 'VITE_UNIVERSAL_LINK'
  | `VITE_LEGAL_${'RIGHTS' | 'SITE_NUMBER' | 'COMPANY' | 'POLICE_NUMBER'}`
  | 'VITE_AUTHORS_URL'
  | 'VITE_OPERATIONS_PHONE'
  | 'VITE_PACKAGE_KEY'
  | `VITE_MAP_${'TILE_URL' | 'ATTRIBUTION' | 'LINK_URL'}`
  | `VITE_SIGN_${'ITEM_SEPARATOR' | 'JOINER' | 'ARRAY_SEPARATOR' | 'TOKEN_LABEL'}`

/**
 * The import above makes this file a module, so without "global" the interface would be a new
 * local one and import.meta.env would not see it.
 */
declare global {
  // Record spells out the name patterns, so 'VITE_APP_SCHEME' and the others each become a string
  // property. This is a promise to the type checker and no check that a build sets them.
  interface ImportMetaEnv extends Record<SettingName, string> {}
}

/** An address that is handed to others needs its host; a setting that begins with "/" means the app's own. */
const full = (address: string) => (address.startsWith('/') ? globalThis.location?.origin + address : address)

/** The values of a build. */
export const settings = {
  version,
  versionCode,
  /** The version as the configuration server knows it */
  longVersion: `${version}.${versionStamp}`,
  configUrl: import.meta.env.VITE_CONFIG_URL,
  versionUrl: import.meta.env.VITE_VERSION_URL,
  apkUrl: full(import.meta.env.VITE_APK_URL),
  appStore: import.meta.env.VITE_APP_STORE_URL,
  appMarket: full(import.meta.env.VITE_APP_MARKET_URL),
  appScheme: import.meta.env.VITE_APP_SCHEME,
  wechatScheme: import.meta.env.VITE_WECHAT_SCHEME,
  wechatAppId: import.meta.env.VITE_WECHAT_APP_ID,
  universalLink: full(import.meta.env.VITE_UNIVERSAL_LINK),
  /** The authors' web back office */
  authorsUrl: full(import.meta.env.VITE_AUTHORS_URL),
  operationsContactPhone: import.meta.env.VITE_OPERATIONS_PHONE,
  packageKey: import.meta.env.VITE_PACKAGE_KEY,
  mapTileUrl: import.meta.env.VITE_MAP_TILE_URL,
  mapAttribution: import.meta.env.VITE_MAP_ATTRIBUTION,
  mapLinkUrl: import.meta.env.VITE_MAP_LINK_URL,
  legalLines: {
    rights: import.meta.env.VITE_LEGAL_RIGHTS,
    siteNumber: import.meta.env.VITE_LEGAL_SITE_NUMBER,
    company: import.meta.env.VITE_LEGAL_COMPANY,
    policeNumber: import.meta.env.VITE_LEGAL_POLICE_NUMBER,
  },
  signMarks: {
    itemSeparator: import.meta.env.VITE_SIGN_ITEM_SEPARATOR,
    joiner: import.meta.env.VITE_SIGN_JOINER,
    arraySeparator: import.meta.env.VITE_SIGN_ARRAY_SEPARATOR,
    tokenLabel: import.meta.env.VITE_SIGN_TOKEN_LABEL,
  },
}
