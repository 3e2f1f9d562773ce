import type { Address, Host, PaymentResult, QQAccount, VerifyService } from '../host'
import { readFile } from '../io/files'
import { connect, type Shell } from './bridge'
import { web } from './web'

/** The time limit of calls that wait for the person, who may be busy in another app. */
const PERSON_LIMIT = 15 * 60_000
const CARRIER_FAILED = JSON.stringify({ code: '600011' })

/** The phone, as a native shell around the page offers it. */
export function shellHost(shell: Shell): Host {
  const { tell, call } = connect(shell)

  /** A call that fails ends like one that the person refused, so that no screen is left waiting. */
  const ask = <Value>(name: string, data: object, refused: Value, limit?: number) =>
    call<Value | null>(name, data, limit).then(
      (value) => value ?? refused,
      (error) => {
        console.warn(error)
        return refused
      },
    )
  const askPerson = <Value>(name: string, data: object, refused: Value) => ask(name, data, refused, PERSON_LIMIT)

  const carrier: VerifyService = {
    isAvailable: () => ask('oneClick.isAvailable', {}, false),
    getLoginToken: (page, onResult) => askPerson('oneClick.login', page, CARRIER_FAILED).then(onResult),
    getVerifyToken: (onResult) => void ask('oneClick.verify', {}, CARRIER_FAILED).then(onResult),
    closePage: () => tell('oneClick.closePage'),
  }

  return {
    phone: () => shell,
    userAgent: web.userAgent,
    isInstalled: ({ android, ios }) => shell.installedApps.includes(shell.platform === 'ios' ? ios : android),
    async sendMessage(name, argument, reply) {
      const text = await askPerson<string | undefined>('native', { name, argument }, undefined)
      if (text !== undefined) reply(text)
    },
    openOutside: async (url) => tell('open', { url }),
    openAppSettings: () => askPerson('openAppSettings', {}, undefined),
    installPackage: async (path) => call('installPackage', { dataUrl: await toDataUrl(await readFile(path)) }),
    quit: () => (shell.platform === 'ios' ? web.quit() : tell('quit')), // an iPhone lets no app end itself
    addressAt: (latitude, longitude) => ask<Address | undefined>('addressAt', { latitude, longitude }, undefined),
    pay: (payment) => askPerson<PaymentResult>('pay', payment, 'failed'),
    weChat: {
      getCode: () => ask('weChat.getCode', {}, ''),
      authorize: () => askPerson('weChat.authorize', {}, ''),
      askProfile: () => askPerson('weChat.askProfile', {}, {}),
      askPhone: () => askPerson('weChat.askPhone', {}, {}),
      share: (page) => askPerson('weChat.share', page, false),
      launchApp: web.weChat.launchApp,
    },
    authorizeQQ: () => askPerson<QQAccount | undefined>('qq.authorize', {}, undefined),
    verifyService: () => (shell.hasOneClickLogin ? carrier : null),
    push: {
      clientId: () => shell.pushClientId,
      isAllowed: () => shell.areNotificationsOn,
      openSettings: () => askPerson('push.openSettings', {}, undefined),
    },
    trackEvent: (name, attributes) => tell('trackEvent', { name, attributes }),
  }
}

/** The shell can't read the page's files, so it gets their content. */
const toDataUrl = (file: Blob) =>
  new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
