import type { CSSProperties } from 'react'
import { artAssetPath } from '#core/theme/art-pictures.ts'

/** An illustration of the application; an unknown key keeps its room empty. */
export function ArtImage({ artKey, size }: { artKey: string; size: number }) {
  const path = artAssetPath(artKey)
  const box: CSSProperties = { flex: 'none', inlineSize: size, blockSize: size, objectFit: 'contain' }
  if (!path) return <span style={{ ...box, display: 'block' }} />
  return <img src={path} alt="" width={size} height={size} decoding="async" draggable={false} style={box} />
}
