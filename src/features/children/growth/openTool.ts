import { oneAtATime } from '@/core/use/oneAtATime'
import { goHeightDetail } from '@/features/lessons'

/** Opens a growth tool. Its lesson file is fetched first, and a second tap meanwhile would open it twice. */
export const openTool = oneAtATime(goHeightDetail)
