import { kept } from '../frame/store.ts'

interface Upload {
  /** The uid of who asked for it */
  by: string
  /** Allows one upload, for a while */
  key: string
  expiresAt: number
  type?: string
  content?: Uint8Array<ArrayBuffer>
  playableAt: number
}

/** The seeded one never gets through its transcoding. */
export const uploads = kept(
  'videos',
  () =>
    new Map<string, Upload>([
      ['endless', { by: '10001', key: '', expiresAt: 0, playableAt: Number.POSITIVE_INFINITY }],
    ]),
)

/** Whether it is one of the films in data/videos */
export const isSeeded = (id: string) => ['reading', 'fever'].includes(id)

/** An upload uses its key up. */
export const hasArrived = (id: string) => isSeeded(id) || uploads().get(id)?.key === ''

/** The seeded films are everybody's. */
export const belongsTo = (id: string, uid: string) => isSeeded(id) || uploads().get(id)?.by === uid

export const isTranscoding = (id = '') => (uploads().get(id)?.playableAt ?? 0) > Date.now()
