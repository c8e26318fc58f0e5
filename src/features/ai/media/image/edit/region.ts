import type { SubjectRegionConfig } from '../image-tool-config.ts'

/** From 0 to 1, from the photo's left and from its top. */
export interface Point {
  readonly x: number
  readonly y: number
}

/** A closed line round what is to stay of a photo. */
export type Region = readonly Point[]

const smallestArea = 0.002

/** The stroke of a finger as a line with few corners; nothing for one that surrounds next to nothing. */
export function simplifyRegion(
  stroke: readonly Point[],
  { minPoints, maxPoints }: Pick<SubjectRegionConfig, 'minPoints' | 'maxPoints'>,
): Region | undefined {
  const isUsable = (points: readonly Point[]) => points.length >= minPoints && regionArea(points) >= smallestArea
  if (!isUsable(stroke)) return undefined
  let tolerance = 0.0015
  let kept = simplifyPolyline(stroke, tolerance)
  while (kept.length > maxPoints) {
    tolerance *= 1.5
    kept = simplifyPolyline(stroke, tolerance)
  }
  return isUsable(kept) ? kept : undefined
}

/** Drops the points that lie closer than `tolerance` to the line between those that stay (Ramer, Douglas, Peucker). */
function simplifyPolyline(points: readonly Point[], tolerance: number): readonly Point[] {
  if (points.length < 3) return points
  const kept = new Set([0, points.length - 1])
  const ranges: [first: number, last: number][] = [[0, points.length - 1]]
  for (let range = ranges.pop(); range; range = ranges.pop()) {
    const [first, last] = range
    let farthest = { index: first, distance: 0 }
    for (let index = first + 1; index < last; index++) {
      const distance = distanceToSegment(points[index]!, points[first]!, points[last]!)
      if (distance > farthest.distance) farthest = { index, distance }
    }
    if (farthest.distance <= tolerance) continue
    kept.add(farthest.index)
    ranges.push([first, farthest.index], [farthest.index, last])
  }
  return points.filter((_, index) => kept.has(index))
}

function distanceToSegment(point: Point, start: Point, end: Point): number {
  const [dx, dy] = [end.x - start.x, end.y - start.y]
  const length = dx * dx + dy * dy
  const along = length === 0 ? 0 : ((point.x - start.x) * dx + (point.y - start.y) * dy) / length
  const share = Math.min(Math.max(along, 0), 1)
  return Math.hypot(point.x - start.x - share * dx, point.y - start.y - share * dy)
}

/** As a share of the whole photo. */
export function regionArea(points: readonly Point[]): number {
  const sum = points.reduce((total, { x, y }, index) => {
    const next = points[(index + 1) % points.length]!
    return total + x * next.y - next.x * y
  }, 0)
  return Math.abs(sum) / 2
}

const rounded = (value: number) => Math.round(Math.min(Math.max(value, 0), 1) * 10_000) / 10_000

export const regionPointsForRun = (region: Region): number[][] => region.map(({ x, y }) => [rounded(x), rounded(y)])
