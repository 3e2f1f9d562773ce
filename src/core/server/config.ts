import { reactive } from 'vue'
import { userInfo } from '@/core/session/userInfo'
import { request } from '@/kit/io/http'
import { type SystemInfo, systemInfo } from '@/kit/phone/device'
import { settings } from '@/settings'

const RETRY_PAUSE = 1000

interface ServerConfig {
  url_api: string
  url_upload: string
  url_cdn: string
  h5_root: string
  json_version: string
  is_ios_review?: number | string
}

export type DomainTable = ReturnType<typeof addressesOf>

function addressesOf({ url_api, url_upload, url_cdn, h5_root, json_version }: ServerConfig) {
  const files = `${url_cdn}/`
  const versionedFiles = `${url_cdn}/cdn_edu/${json_version}/`
  return {
    requestDomain: `${url_api}/`,
    uploadDomain: `${url_upload}/thread_file_upload`,
    uploadAvatarDomain: `${url_upload}/header_file_upload`,
    upLoadCommentReplyDomain: `${url_upload}/reply_file_upload`,
    shopFileUpload: `${url_upload}/shop_file_upload`,
    temporaryFileUpload: `${url_upload}/temp_upload`,
    temPosterFileUpload: `${url_upload}/temp_posters`,
    videoCoverUpload: `${url_upload}/player_file_upload`,
    downloadDomain: url_cdn,
    h5_root,
    feedsImageBaseUrl: files,
    downloadBaseUrl: versionedFiles,
    contentBaseUrl: versionedFiles,
    defaultPartraitUrl: `${versionedFiles}image/portrait_default.png`,
    defaultVideoCoverUrl: `${versionedFiles}image/video_cover.png`,
    upImageBaseUrl: files,
    downloadIcon: files,
    downloadImage: files,
    shopImageBaseUrl: `${versionedFiles}image/shop/`,
    iconBaseUrl: `${versionedFiles}icon/`,
    downloadApk: settings.apkUrl,
  }
}

const domainTable = reactive<Partial<DomainTable>>({ downloadApk: settings.apkUrl })

let releaseRequest: (appSource: number) => void
const appSource = new Promise<number>((resolve) => {
  releaseRequest = resolve
})

/** Lets the app ask for its configuration, which depends on the source. */
export function setAppSource(source: number) {
  releaseRequest(source)
}

let loading: Promise<DomainTable> | undefined

/** The addresses of the servers. Waits for as long as it takes to get them. */
export function getAppConfig(): Promise<DomainTable> {
  loading ??= loadAppConfig()
  return loading
}

async function loadAppConfig() {
  const config = await fetchServerConfig(await appSource)
  userInfo.commit('isIosReview', Number(config.is_ios_review) === 1)
  return Object.assign(domainTable, addressesOf(config))
}

async function fetchServerConfig(source: number): Promise<ServerConfig> {
  const ver = source === 0 ? settings.longVersion : `${settings.longVersion}_${source}`
  for (;;) {
    console.log('正在请求服务器配置......')
    const reply = await request<ServerConfig | null>({ url: settings.configUrl, data: { ver } }).catch(() => null)
    const isOk = reply && reply.statusCode >= 200 && reply.statusCode < 300
    // A network that wants a login first answers every request with a page of its own.
    if (isOk && reply.data?.url_api) {
      console.log(`请求服务器配置完成: ${JSON.stringify(reply.data)}`)
      return reply.data
    }
    await new Promise((resolve) => setTimeout(resolve, RETRY_PAUSE))
  }
}

/** The table at this moment, without addresses until the configuration has come. */
export const getAppConfigSync = () => domainTable

export async function spliceDomainUrl(key: keyof DomainTable, tail = ''): Promise<string> {
  return (await getAppConfig())[key] + tail
}

/** The address of a route, or of a page such as "/hybrid/html/privacy.html", in the web edition. */
export const getH5PageFullUrl = (path: string) => `${getAppConfigSync().h5_root ?? ''}${path}`

let startInfo: SystemInfo | undefined

/** Keeps the phone's data as they were when the app started. */
export function setSystemInfo(info: SystemInfo) {
  startInfo = structuredClone(info)
}

export const getSystemInfo = () => startInfo ?? systemInfo()
