import { twoDigits } from '#ui/format/digits.ts'
import type { ReelScene } from '../social-content.ts'

/** To the half second below: 65.7 is "1:05.5". */
function formatSceneTime(time: number): string {
  const seconds = Math.floor(time)
  const half = time - seconds >= 0.5 ? '.5' : ''
  return `${Math.trunc(seconds / 60)}:${twoDigits(((seconds % 60) + 60) % 60)}${half}`
}

export const sceneTimeRange = ({ startTime, endTime }: Pick<ReelScene, 'startTime' | 'endTime'>): string =>
  `${formatSceneTime(startTime)}–${formatSceneTime(endTime)}`
