import { use } from 'react'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { editedPart, type ReelScene } from '../social-content.ts'
import { SocialPart, type SocialViewProps } from './SocialPart.tsx'

interface SpokenPartProps extends SocialViewProps {
  part: 'hook' | 'cta'
  scenes: readonly ReelScene[]
}

/** Whoever reads a script finds these words in their scene, and would say them twice. */
export function SpokenPart({ scenes, ...part }: SpokenPartProps) {
  const isEditing = use(PartsEditingContext)
  const text = editedPart(part.open, part.part).replace(/[.!؟?\s]+$/, '')
  const isInScene = scenes.some(({ spokenText }) => spokenText.includes(text))
  return isEditing || !isInScene ? <SocialPart {...part} /> : null
}
