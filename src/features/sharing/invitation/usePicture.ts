import { getCdnImageFullUrl } from '@/core/server/pictures'
import { usePromised } from '@/core/use/usePromised'

/** The address of one of the invitation page's pictures */
export const usePicture = (name: string) => usePromised(getCdnImageFullUrl(`/static/down/${name}.png`))
