const tau = Math.PI * 2

/** A circle that breathes: three waves run round its edge. */
export function orbBlobPath(radius: number, phase: number, wobble: number): Path2D {
  const path = new Path2D()
  for (let j = 0; j < 96; j++) {
    const a = (tau * j) / 96
    const waves =
      0.045 * Math.sin(3 * a + 2 * phase) +
      0.035 * Math.sin(5 * a - 3 * phase + 1.3) +
      0.02 * Math.sin(2 * a + 4 * phase + 0.6)
    const distance = radius * (1 + wobble * waves)
    path.lineTo(distance * Math.cos(a), distance * Math.sin(a))
  }
  path.closePath()
  return path
}

interface Ellipse {
  x: number
  y: number
  width: number
  height: number
  turn?: number
}

export function fillEllipse(
  context: CanvasRenderingContext2D,
  { x, y, width, height, turn = 0 }: Ellipse,
  [middle, edge]: [string, string],
): void {
  context.save()
  context.translate(x, y)
  context.rotate(turn)
  context.scale(width / 2, height / 2)
  const fill = context.createRadialGradient(0, 0, 0, 0, 0, 1)
  fill.addColorStop(0, middle)
  fill.addColorStop(1, edge)
  context.fillStyle = fill
  context.fillRect(-1, -1, 2, 2)
  context.restore()
}
