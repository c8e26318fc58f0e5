import { BufferGeometry, Float32BufferAttribute, type Shape, ShapeUtils, Vector2 } from 'three'

interface SlabOptions {
  depth: number
  /** Radius of the rounded edge; at most half the depth. */
  edge?: number
}

interface OutlinePoint {
  at: Vector2
  /** Points away from the material. */
  normal: Vector2
}

/** A solid body with the given outline, centred on z = 0, its edges rounded and smoothly lit. */
export function slab(outline: Shape, { depth, edge = Math.min(depth / 2, 0.08) }: SlabOptions): BufferGeometry {
  const { shape, holes } = outline.extractPoints(48)
  const rims = [withNormals(shape, false), ...holes.map((hole) => withNormals(hole, true))]
  const positions: number[] = []
  const normals: number[] = []
  const indices: number[] = []
  const profile = edgeProfile(depth / 2, edge)

  for (const rim of rims) {
    const start = positions.length / 3
    for (const { inset, z, out, up } of profile) {
      for (const { at, normal } of rim) {
        positions.push(at.x - normal.x * inset, at.y - normal.y * inset, z)
        normals.push(normal.x * out, normal.y * out, up)
      }
    }
    for (let row = 0; row < profile.length - 1; row++) {
      for (let i = 0; i < rim.length; i++) {
        const next = (i + 1) % rim.length
        const a = start + row * rim.length + i
        const b = start + row * rim.length + next
        indices.push(a, a + rim.length, b, b, a + rim.length, b + rim.length)
      }
    }
  }

  const inner = rims.map((rim) => rim.map(({ at, normal }) => at.clone().addScaledVector(normal, -edge)))
  const triangles = ShapeUtils.triangulateShape(inner[0]!, inner.slice(1))
  for (const side of [1, -1]) {
    const start = positions.length / 3
    for (const point of inner.flat()) {
      positions.push(point.x, point.y, (side * depth) / 2)
      normals.push(0, 0, side)
    }
    for (const [a, b, c] of triangles as [number, number, number][]) {
      indices.push(start + a, start + (side > 0 ? b : c), start + (side > 0 ? c : b))
    }
  }

  const geometry = new BufferGeometry()
  geometry.setAttribute('position', new Float32BufferAttribute(positions, 3))
  geometry.setAttribute('normal', new Float32BufferAttribute(normals, 3))
  geometry.setIndex(indices)
  return geometry
}

/** A cushion: the outline filled like a balloon. Every point of the outline must be in sight of the origin. */
export function cushion(outline: Shape, height: number): BufferGeometry {
  const rim = outline
    .extractPoints(14)
    .shape.filter((point, i, all) => point.distanceTo(all[(i + 1) % all.length]!) > 1e-5)
  if (ShapeUtils.isClockWise(rim)) rim.reverse()
  const rows = 32
  const positions: number[] = []
  const indices: number[] = []
  for (let row = 0; row <= rows; row++) {
    const angle = (row / rows) * Math.PI
    const reach = Math.sin(angle) ** 0.8
    for (const { x, y } of rim) positions.push(x * reach, y * reach, (height / 2) * Math.cos(angle))
  }
  for (let row = 0; row < rows; row++) {
    for (let i = 0; i < rim.length; i++) {
      const a = row * rim.length + i
      const b = row * rim.length + ((i + 1) % rim.length)
      indices.push(a, a + rim.length, b, b, a + rim.length, b + rim.length)
    }
  }
  const geometry = new BufferGeometry()
  geometry.setAttribute('position', new Float32BufferAttribute(positions, 3))
  geometry.setIndex(indices)
  geometry.computeVertexNormals()
  return geometry
}

/** From the front face over the rounded edge, down the side and round to the back. */
function edgeProfile(half: number, edge: number) {
  const steps = 7
  const front = Array.from({ length: steps + 1 }, (_, i) => {
    const angle = (i / steps) * (Math.PI / 2)
    return {
      inset: edge * (1 - Math.sin(angle)),
      z: half - edge * (1 - Math.cos(angle)),
      out: Math.sin(angle),
      up: Math.cos(angle),
    }
  })
  return [...front, ...front.map((row) => ({ ...row, z: -row.z, up: -row.up })).reverse()]
}

function withNormals(outline: Vector2[], hole: boolean): OutlinePoint[] {
  const points = outline.filter((point, i) => point.distanceTo(outline[(i + 1) % outline.length]!) > 1e-5)
  // Solids run counterclockwise and holes clockwise, so that the material always lies to the left.
  if (ShapeUtils.isClockWise(points) !== hole) points.reverse()
  return points.map((at, i) => {
    const before = direction(points[(i + points.length - 1) % points.length]!, at)
    const after = direction(at, points[(i + 1) % points.length]!)
    const along = before.add(after).normalize()
    return { at, normal: new Vector2(along.y, -along.x) }
  })
}

const direction = (from: Vector2, to: Vector2) => to.clone().sub(from).normalize()
