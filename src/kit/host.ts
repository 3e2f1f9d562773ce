/**
 * All that only a phone can do. A build has one host, which the functions in phone/ import as "#host": the emulator for
 * development and tests, and in the shipped build the native shell or, without one, the web edition.
 */
export interface Host {
  phone(): Phone
  userAgent(): string
  isInstalled(app: OtherApp): boolean
  /** Hands a message to the app's native module. What the module reports on its own goes to `reportNativeEvent`. */
  sendMessage(name: string, argument: string, reply: NativeReply): void
  /** Only where the album doesn't know all videos: lets the person add some, and answers how many were chosen. */
  addVideos?(): Promise<number>
  /** Opens a web address, a store page or a link to the app outside of this page. */
  openOutside(url: string): Promise<void>
  openAppSettings(): Promise<void>
  /** Rejects when the phone refuses the package. */
  installPackage(path: string): Promise<void>
  quit(): void
  /** What the place at a position is called, if that is known. */
  addressAt(latitude: number, longitude: number): Promise<Address | undefined>
  pay(payment: Payment): Promise<PaymentResult>
  weChat: WeChat
  /** Lets the person grant the login in the QQ app. Nothing when it was refused. */
  authorizeQQ(): Promise<QQAccount | undefined>
  /** null on a phone without one-click login */
  verifyService(): VerifyService | null
  push: Push
  trackEvent(name: string, attributes: Record<string, string>): void
}

export type Platform = 'android' | 'ios' | 'web'

export interface Phone {
  platform: Platform
  /** Name and version */
  system: string
  /** The number of the shop or channel that the installation came from */
  appSource: string
}

/** An app by its Android package and its iOS scheme */
export interface OtherApp {
  android: string
  ios: string
}

export type NativeReply = (text: string) => void

export interface Address {
  province: string
  city: string
  district: string
}

export interface Payment {
  provider: 'wxpay' | 'alipay'
  /** The order as the server has signed it */
  orderInfo: string
}

export type PaymentResult = 'paid' | 'cancelled' | 'missing' | 'failed'

export interface WeChat {
  /** A one-time code for the WeChat account on this phone, without a question; '' when there is none. */
  getCode(): Promise<string>
  /** Lets the person grant the login in the WeChat app. A one-time code, or '' when it was refused. */
  authorize(): Promise<string>
  askProfile(): Promise<WeChatGrant>
  askPhone(): Promise<WeChatGrant>
  /** Whether the person has shared the page. */
  share(page: SharedPage): Promise<boolean>
  /** Answers for WeChat's launch tag where WeChat hasn't brought it to life; '' when the person cancelled. */
  launchApp(): Promise<'launch' | 'error' | ''>
}

/** Without `encryptedData` the person refused. */
export interface WeChatGrant {
  encryptedData?: string
  iv?: string
  userInfo?: { nickName: string; avatarUrl: string }
}

/** The QQ account on this phone, with the token that proves the grant */
export interface QQAccount {
  open_id: string
  access_token: string
}

export interface SharedPage {
  scene: 'chat' | 'moments'
  url: string
  title: string
  summary: string
  image: string
}

/**
 * The carrier's check that the phone in hand has the number of its SIM card. A result is the JSON text of a record with
 * `code`, and with `token` when the code is "600000".
 */
export interface VerifyService {
  isAvailable(): Promise<boolean>
  /** Shows the carrier's page. A result "600001" only tells that it shows; the next one ends the request. */
  getLoginToken(page: VerifyPage, onResult: (result: string) => void): Promise<void>
  /** Asks for a token without a page. */
  getVerifyToken(onResult: (result: string) => void): void
  closePage(): void
}

/** What the carrier's own page says. */
export interface VerifyPage {
  /** Without one the page has no title bar */
  title?: string
  slogan?: string
  logo?: string
  button: string
  switchAccount: string
  /** Stands before the documents */
  consent: string
  documents: { title: string; url: string }[]
}

export interface Push {
  /** What the push service calls this phone */
  clientId(): string
  isAllowed(): boolean
  /** Ends when the person is back from the phone's notification settings. */
  openSettings(): Promise<void>
}
