import type { CSSProperties } from 'react'
import { artAssetPath } from '#core/theme/art-pictures.ts'
import { OwnPicture } from './OwnPicture.tsx'

/** An illustration of the application; an unknown key keeps its room empty. */
export function ArtImage({ artKey, size }: { artKey: string; size: number }) {
  const path = artAssetPath(artKey)
  const box: CSSProperties = { flex: 'none', inlineSize: size, blockSize: size, objectFit: 'contain' }
  if (!path) return <span style={{ ...box, display: 'block' }} />
  return <OwnPicture src={path} width={size} height={size} decoding="async" style={box} />
}
