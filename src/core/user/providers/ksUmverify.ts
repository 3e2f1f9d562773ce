import { getH5PageFullUrl } from '@/core/server/config'
import { onAppResume } from '@/kit/app'
import { systemInfo } from '@/kit/phone/device'
import { type VerifyPage, type VerifyService, verifyService } from '@/kit/phone/verify'

/** JSON text with `code`, and with `token` when the code is "600000"; undefined where the phone has no such service. */
type Result = string | undefined

/** The page showed or was tapped: the request goes on. */
const PROGRESS = ['600001', '700002', '700003', '700004']

let service: VerifyService | null = null
let askAgain = () => {}

export const IsSdkSupported = () => verifyService() !== null

export function InitUmverify() {
  service = verifyService()
  onAppResume(() => askAgain())
}

/** Whether the carrier can check the number now. */
export const CheckAvailable = async () => Boolean(await service?.isAvailable())

/** Shows the carrier's page, to log in or to prove the number. */
export function OpenLoginPage(isLogin = true): Promise<Result> {
  return new Promise((resolve) => {
    if (!service) return resolve(undefined)
    const { getLoginToken, closePage } = service
    let newest = 0

    function ask() {
      const request = ++newest
      void getLoginToken(isLogin ? loginPage() : numberPage, (result) => {
        if (PROGRESS.includes(logCode(result)) || request !== newest) return
        askAgain = () => {}
        closePage()
        resolve(result)
      })
    }

    // An Android phone drops the carrier's page when the user leaves the app.
    if (systemInfo().platform === 'android') askAgain = ask
    ask()
  })
}

/** Asks for a token without showing a page. */
export async function GetVerifyToken(): Promise<Result> {
  const result = await new Promise<Result>((resolve) =>
    service ? service.getVerifyToken(resolve) : resolve(undefined),
  )
  if (result) logCode(result)
  return result
}

/** The rest of a result can sign the user in and stays out of the log. */
function logCode(result: string): string {
  const { code } = JSON.parse(result)
  console.log('umverify', code)
  return code
}

const loginPage = (): VerifyPage => ({
  logo: '/static/logo.png',
  button: '本机号码一键登录',
  switchAccount: '切换号码',
  consent: '登录/注册代表您已经阅读并同意',
  documents: [
    { title: '《Velmora用户使用协议》', url: getH5PageFullUrl('/hybrid/html/agreement.html') },
    { title: '《隐私政策》', url: getH5PageFullUrl('/hybrid/html/privacy.html') },
  ],
})

const numberPage: VerifyPage = {
  title: '忘记密码',
  slogan: '为保证您的账户安全\n修改密码前需要进行安全认证',
  button: '本机号码一键验证',
  switchAccount: '切换号码',
  consent: '同意',
  documents: [],
}
