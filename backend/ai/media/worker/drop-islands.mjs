/** Smaller ones than this part of the largest are no part of the subject, but pieces of the background. */
const leastShare = 0.05

/** Leaves only the large connected pieces of a mask, whose values are from 0 to 1. */
export function dropIslands(mask, { width, height }) {
  const seen = new Uint8Array(mask.length)
  const pieces = []
  for (let start = 0; start < mask.length; start++) {
    if (!seen[start] && mask[start] > 0) pieces.push(pieceFrom(start, { mask, seen, width, height }))
  }
  const largest = Math.max(0, ...pieces.map(({ length }) => length))
  for (const piece of pieces) {
    if (piece.length < largest * leastShare) for (const pixel of piece) mask[pixel] = 0
  }
}

function pieceFrom(start, { mask, seen, width, height }) {
  const piece = [start]
  seen[start] = 1
  // It grows while one goes through it.
  for (const pixel of piece) {
    const column = pixel % width
    const beside = [
      column > 0 && pixel - 1,
      column < width - 1 && pixel + 1,
      pixel >= width && pixel - width,
      pixel < width * (height - 1) && pixel + width,
    ]
    for (const next of beside) {
      if (next === false || seen[next] || mask[next] === 0) continue
      seen[next] = 1
      piece.push(next)
    }
  }
  return piece
}
