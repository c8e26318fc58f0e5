/*
 * Turns outlines and simple solids into painted, placed bodies, and joins these into the larger
 * things that pictures are made of. Every mesh goes through the same two steps: its vertices get a
 * blend of the finish's two tones, then its pose is applied. Groups carry poses of their own, so a
 * part's place is always relative to the group around it. Sizes are in scene units and turns in
 * degrees.
 */
import {
  type BufferGeometry,
  CatmullRomCurve3,
  Color,
  Float32BufferAttribute,
  Group,
  LatheGeometry,
  Mesh,
  type Object3D,
  type Shape,
  SphereGeometry,
  TorusGeometry,
  TubeGeometry,
  Vector2,
  Vector3,
} from 'three'
import { RoundedBoxGeometry } from 'three/examples/jsm/geometries/RoundedBoxGeometry.js'
import type { Finish } from './materials.ts'
import { circle, ring, rounded, roundedRect, spark } from './outlines.ts'
import { cushion, slab } from './slab.ts'

type Point = [x: number, y: number, z: number]

interface Pose {
  at?: Point
  /** Turns about the three axes, in degrees. */
  turn?: Point
  scale?: number
}

/**
 * Changes the part itself and returns it. Position, rotation and scale are all overwritten, so a
 * second call would replace the first pose and not add to it; wrap the part in an assembly to
 * combine poses.
 */
function posed<T extends Object3D>(part: T, { at = [0, 0, 0], turn = [0, 0, 0], scale = 1 }: Pose): T {
  part.position.set(...at)
  part.rotation.set(...(turn.map((degrees) => (degrees * Math.PI) / 180) as Point))
  part.scale.setScalar(scale)
  return part
}

export function assembly(pose: Pose, ...parts: Object3D[]): Group {
  return posed(new Group().add(...parts), pose)
}

/** Every body is a little lighter at its top and deeper at its foot. */
function painted(geometry: BufferGeometry, finish: Finish, pose: Pose): Mesh {
  geometry.computeBoundingBox()
  const { min, max } = geometry.boundingBox!
  const at = geometry.getAttribute('position')
  const colors: number[] = []
  const color = new Color()
  for (let i = 0; i < at.count; i++) {
    // A geometry with no extent along an axis would divide by zero, hence the 1.
    const across = (at.getX(i) - min.x) / (max.x - min.x || 1)
    const up = (at.getY(i) - min.y) / (max.y - min.y || 1)
    // The top left corner gets 0.75 + 0.25 = 1, the pure light tone; the bottom right gets 0, the
    // deep one; the bottom left gets 0.25. This is measured before the pose, so the shading turns
    // with the part.
    color.lerpColors(finish.userData.deep, finish.userData.light, 0.75 * up + 0.25 * (1 - across))
    colors.push(color.r, color.g, color.b)
  }
  geometry.setAttribute('color', new Float32BufferAttribute(colors, 3))
  return posed(new Mesh(geometry, finish), pose)
}

interface SolidPose extends Pose {
  depth?: number
  edge?: number
}

/**
 * Depth and edge are taken out for the slab, and only the rest goes on as the pose. A missing edge
 * is passed on as undefined.
 */
export function solid(outline: Shape, finish: Finish, { depth = 0.3, edge, ...pose }: SolidPose = {}): Mesh {
  return painted(slab(outline, { depth, edge }), finish, pose)
}

export function puffed(outline: Shape, height: number, finish: Finish, pose: Pose = {}): Mesh {
  return painted(cushion(outline, height), finish, pose)
}

export function ball(radius: number, finish: Finish, pose: Pose = {}): Mesh {
  return painted(new SphereGeometry(radius, 64, 40), finish, pose)
}

export function box([width, height, depth]: Point, edge: number, finish: Finish, pose: Pose = {}): Mesh {
  return painted(new RoundedBoxGeometry(width, height, depth, 6, edge), finish, pose)
}

/**
 * The radius runs to the middle of the tube, so the hoop reaches radius + thickness outwards.
 */
export function hoop(radius: number, thickness: number, finish: Finish, pose: Pose = {}): Mesh {
  return painted(new TorusGeometry(radius, thickness, 20, 120), finish, pose)
}

/** A body turned on a lathe; the profile runs from the foot up, as distance from the axis and height. */
export function turned(profile: [number, number][], finish: Finish, pose: Pose = {}): Mesh {
  return painted(
    new LatheGeometry(
      profile.map(([x, y]) => new Vector2(x, y)),
      72,
    ),
    finish,
    pose,
  )
}

/** A round cord through the points with round ends. */
export function cord(points: Point[], thickness: number, finish: Finish, pose: Pose = {}): Group {
  // The curve stays open, and centripetal spacing keeps it from forming loops or cusps where
  // points lie close together.
  const path = new CatmullRomCurve3(
    points.map((point) => new Vector3(...point)),
    false,
    'centripetal',
  )
  // A tube has no caps, so a ball of the same thickness closes each end. At least two points are
  // needed.
  const body = painted(new TubeGeometry(path, 48, thickness, 20), finish, {})
  return assembly(
    pose,
    body,
    ball(thickness, finish, { at: points[0]! }),
    ball(thickness, finish, { at: points.at(-1)! }),
  )
}

/** Part of a circle in the plane of the picture, as points for a cord. Angles in degrees, counterclockwise from the right. */
export function arc(radius: number, from: number, to: number, z = 0): Point[] {
  // 25 points make 24 equal steps with both ends included. From 205 to 335 degrees the middle
  // point lies at 270, the lowest place, which gives a smile.
  return Array.from({ length: 25 }, (_, i) => {
    const angle = ((from + ((to - from) * i) / 24) * Math.PI) / 180
    return [radius * Math.cos(angle), radius * Math.sin(angle), z]
  })
}

/**
 * The three layers share a centre and grow in depth, from 0.3 to 0.38 to 0.4 of the radius, so
 * that the rim and the spark stand out from the face.
 */
export function coin(radius: number, face: Finish, sign: Finish, pose: Pose = {}): Group {
  return assembly(
    pose,
    solid(circle(radius), face, { depth: 0.3 * radius, edge: 0.07 * radius }),
    solid(ring(radius * 0.98, radius * 0.17), face, { depth: 0.38 * radius, edge: 0.07 * radius }),
    solid(spark(radius * 0.62), sign, { depth: 0.4 * radius, edge: 0.05 * radius }),
  )
}

/** A line of writing, a key, a slot: a bar with round ends. */
export function bar(width: number, height: number, finish: Finish, pose: SolidPose = {}): Mesh {
  // Half the shorter side as radius makes the ends round, and equal sides make a disc. The pose is
  // spread last, so a caller's depth and edge win over the defaults.
  return solid(roundedRect(width, height, Math.min(width, height) / 2), finish, { depth: 0.12, edge: 0.05, ...pose })
}

export function check(size: number, finish: Finish, pose: Pose = {}): Group {
  const points: Point[] = [
    [-0.5, 0.02, 0],
    [-0.14, -0.34, 0],
    [0.52, 0.4, 0],
  ]
  const [a, b, c] = points.map((point) => point.map((value) => value * size) as Point) as [Point, Point, Point]
  // Two straight cords keep the corner sharp, where one curve through three points would bend it.
  // Their round ends overlap at the shared point and hide the joint.
  return assembly(pose, cord([a, b], size * 0.12, finish), cord([b, c], size * 0.12, finish))
}

/** A speech bubble whose tail stands at its left or (side -1) at its right. */
export function bubble(
  width: number,
  height: number,
  finish: Finish,
  { side = 1, ...pose }: SolidPose & { side?: 1 | -1 } = {},
): Mesh {
  const [x, y] = [width / 2, height / 2]
  const r = Math.min(width, height) * 0.34
  // The second corner is the tip of the tail, 0.3 of the height below the body. At height 1.5 the
  // body ends at -0.75 and the tail at -1.2.
  const corners: [number, number][] = [
    [-x, y],
    [-x, -y - height * 0.3],
    [-x + width * 0.42, -y],
    [x, -y],
    [x, y],
  ]
  // Mirroring changes only x and keeps the order of the corners, so each radius below still
  // belongs to its own corner, the small second one to the tail.
  const outline = corners.map(([cx, cy]) => [cx * side, cy] as [number, number])
  return solid(rounded(outline, [r, r * 0.3, r * 0.7, r, r]), finish, {
    depth: 0.5,
    edge: Math.min(0.2, r * 0.28),
    ...pose,
  })
}

/** A phone or tablet that lies in the plane of the picture. */
export function device(
  width: number,
  height: number,
  shell: Finish,
  screen: Finish,
  pose: Pose,
  ...shown: Object3D[]
): Group {
  // The screen is 0.26 smaller each way, which leaves a border of 0.13, and its corner radius
  // shrinks to match. Whatever is shown is placed from the centre of the device and needs enough z
  // to clear the screen, which itself sits at 0.15.
  const radius = Math.min(width, height) * 0.16
  return assembly(
    pose,
    solid(roundedRect(width, height, radius), shell, { depth: 0.3, edge: 0.12 }),
    solid(roundedRect(width - 0.26, height - 0.26, radius - 0.11), screen, {
      depth: 0.04,
      edge: 0.015,
      at: [0, 0, 0.15],
    }),
    ...shown,
  )
}

export function shield(size: number, finish: Finish, sign: Finish, pose: Pose = {}): Group {
  const half: [number, number][] = [
    [0, 1.12],
    [0.92, 0.78],
    [0.92, -0.2],
    [0, -1.18],
  ]
  // The two corners on the axis are not repeated, so the outline has six: top, right pair, foot,
  // left pair. The radii follow the same order, and left and right must stay equal for the shield
  // to be even.
  const corners = [...half, [-0.92, -0.2], [-0.92, 0.78]].map(([x, y]) => [x! * size, y! * size] as [number, number])
  const radii = [0.25, 0.3, 0.75, 0.16, 0.75, 0.3].map((radius) => radius * size)
  return assembly(
    pose,
    solid(rounded(corners, radii), finish, { depth: 0.5 * size, edge: 0.2 * size }),
    check(size * 0.95, sign, { at: [0, -0.02 * size, 0.3 * size] }),
  )
}

/** Head and shoulders. */
export function person(size: number, finish: Finish, pose: Pose = {}): Group {
  const shoulders: [number, number][] = [
    [0, -1.3],
    [0.95, -1.3],
    [1.12, -1.22],
    [1.16, -1.05],
    [1.1, -0.72],
    [0.92, -0.42],
    [0.62, -0.2],
    [0.3, -0.1],
    [0, -0.08],
  ]
  const smooth = new CatmullRomCurve3(
    shoulders.map(([x, y]) => new Vector3(x, y, 0)),
    false,
    'centripetal',
  ).getPoints(80)
  // The curve may swing slightly past the axis near its ends, and a negative distance would turn
  // the surface inside out, so x is held at 0 or more.
  const torso = turned(
    smooth.map(({ x, y }) => [Math.max(0, x) * size, y * size]),
    finish,
  )
  // Flattens the shoulders from front to back. It has to come after turned, which sets the same
  // scale on all three axes.
  torso.scale.z = 0.62
  return assembly(pose, ball(0.6 * size, finish, { at: [0, 0.62 * size, 0] }), torso)
}
