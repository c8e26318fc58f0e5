const longestPause = 300
const farthestApart = 40

interface Tap {
  readonly timeStamp: number
  readonly clientX: number
  readonly clientY: number
}

/** Tells of each tap whether it is the second of two in the same place. */
export function doubleTaps(): (tap: Tap) => boolean {
  let last: Tap | undefined
  return (tap) => {
    const isNear = last && Math.hypot(tap.clientX - last.clientX, tap.clientY - last.clientY) < farthestApart
    const isDouble = last !== undefined && isNear === true && tap.timeStamp - last.timeStamp < longestPause
    last = isDouble ? undefined : tap
    return isDouble
  }
}
