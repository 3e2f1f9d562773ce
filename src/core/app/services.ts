import type { HttpResponse } from '@/core/server/client'

export interface Services {
  videoUpload: {
    init(): void
    /** The play address, or '' while the video can't be played yet. */
    postGetVideoUrl(video: { video_id: string }): Promise<string>
  }
  feedMgr: {
    /** The new state: 1 followed, 0 not followed; nothing when it did not change. */
    setMyFollowedUser(uid: string, state: 0 | 1): Promise<number | undefined>
  }
  studentMgr: {
    init(): Promise<void>
    sendGetStudentStatusList(): Promise<unknown[]>
  }
  schoolChoice: {
    getSchoolInfos(data: object, callback: (body: unknown) => void): void
    getSchoolInfoById(id: string): Promise<unknown>
    doc(): unknown
  }
  wikiMgr: {
    startCheck(): Promise<void>
    getExplanation(term: string): { id: number; title: string; content: string } | undefined
  }
  request_school_news(schoolId: string, anchor: string, infoType: 0 | 1): Promise<HttpResponse<unknown>>
}

const missing = () => Promise.reject(new Error('This service is not registered'))

/** What core needs of features. A feature replaces its entry with registerService; until then nothing is found. */
export const services: Services = {
  videoUpload: { init() {}, postGetVideoUrl: async () => '' },
  feedMgr: { setMyFollowedUser: async () => undefined },
  studentMgr: { init: async () => {}, sendGetStudentStatusList: async () => [] },
  schoolChoice: { getSchoolInfos() {}, getSchoolInfoById: missing, doc: () => undefined },
  wikiMgr: { startCheck: async () => {}, getExplanation: () => undefined },
  request_school_news: missing,
}

export function registerService<Name extends keyof Services>(name: Name, service: Services[Name]) {
  services[name] = service
}
