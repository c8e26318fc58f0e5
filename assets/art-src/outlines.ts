/*
 * Draws flat outlines centred on or placed about the origin, which other code gives depth. Shapes
 * with corners all pass through one tracing routine that walks the corners in order and replaces
 * each with a curve; circles and rings are plain arcs.
 */
import { Path, Shape, Vector2 } from 'three'

export type Corner = [x: number, y: number]

/** A rectangle around the origin with round corners. */
export function roundedRect(width: number, height: number, radius: number): Shape {
  return trace(
    new Shape(),
    [
      [-width / 2, -height / 2],
      [width / 2, -height / 2],
      [width / 2, height / 2],
      [-width / 2, height / 2],
    ],
    radius,
  )
}

/** A closed outline through the corners, each rounded off. */
export function rounded(corners: Corner[], radius: number | number[]): Shape {
  return trace(new Shape(), corners, radius)
}

export function circle(radius: number): Shape {
  return new Shape().absarc(0, 0, radius, 0, Math.PI * 2, false)
}

/**
 * The width is taken inwards: radius 2.12 and width 0.3 leave a hole of radius 1.82. The hole runs
 * clockwise, against the outline.
 */
export function ring(radius: number, width: number): Shape {
  const outline = circle(radius)
  outline.holes.push(new Path().absarc(0, 0, radius - width, 0, Math.PI * 2, true))
  return outline
}

/** The four-pointed spark that stands for artificial intelligence. */
export function spark(radius: number): Shape {
  const corners = Array.from({ length: 8 }, (_, i) => {
    const angle = (i * Math.PI) / 4
    // Even corners are the tips at full radius, odd ones the notches at 0.4 of it.
    const reach = i % 2 ? radius * 0.4 : radius
    return [reach * Math.cos(angle), reach * Math.sin(angle)] as Corner
  })
  return rounded(
    corners,
    corners.map((_, i) => radius * (i % 2 ? 0.5 : 0.1)),
  )
}

function trace<T extends Path>(path: T, corners: Corner[], radius: number | number[]): T {
  const points = corners.map(([x, y]) => new Vector2(x, y))
  points.forEach((corner, i) => {
    const before = points[(i + points.length - 1) % points.length]!
    const after = points[(i + 1) % points.length]!
    const wanted = typeof radius === 'number' ? radius : radius[i]!
    const toBefore = before.clone().sub(corner)
    const toAfter = after.clone().sub(corner)
    // The clamp keeps a rounding error just beyond 1 from turning the angle into NaN.
    const half = Math.acos(Math.max(-1, Math.min(1, toBefore.clone().normalize().dot(toAfter.clone().normalize())))) / 2
    // A curve takes at most half of each side, so neighbours cannot overlap. The lengths must be
    // read here, since the next two lines shrink both vectors to unit length.
    const reach = Math.min(wanted / Math.tan(half), toBefore.length() / 2, toAfter.length() / 2)
    const start = corner.clone().addScaledVector(toBefore.normalize(), reach)
    const end = corner.clone().addScaledVector(toAfter.normalize(), reach)
    const bend = (4 / 3) * Math.tan((Math.PI - 2 * half) / 4) * reach * Math.tan(half)
    if (i === 0) path.moveTo(start.x, start.y)
    else path.lineTo(start.x, start.y)
    const handle = (from: Vector2, direction: Vector2) => from.clone().addScaledVector(direction, -bend)
    const first = handle(start, toBefore)
    const second = handle(end, toAfter)
    path.bezierCurveTo(first.x, first.y, second.x, second.y, end.x, end.y)
  })
  path.closePath()
  return path
}
