/*
 * Settles what stands behind a cut-out photo and makes the image that shows it. White and custom
 * both come down to one hex colour, which is painted behind the cut-out and also serves to
 * recognise an image made earlier. Transparent needs no work and gives back the cut-out itself.
 */
import { z } from 'zod'
import { ClientFault, type Json } from '#backend/core/answers.ts'
import { onColor } from '../pictures.ts'
import { type AiImage, type AiImages, formatOf } from './ai-images.ts'

/** "#00c896" */
export const color = z.string().regex(/^#[0-9a-f]{6}$/)

export const backgrounds = ['transparent', 'white', 'custom'] as const

interface BackgroundChoice {
  background: (typeof backgrounds)[number]
  /** Of a custom one: "#00c896". */
  color?: string
}

/** Puts a colour behind what was cut out. The same one again is the same image. */
export async function withBackground(
  images: AiImages,
  cutOut: AiImage,
  { background, color }: BackgroundChoice,
): Promise<AiImage> {
  if (background === 'transparent') return cutOut
  const shown = background === 'white' ? '#ffffff' : color
  if (!shown) throw new ClientFault('a custom background needs a color')
  // The colour is kept without its "#", so white is stored as "ffffff". As the search below
  // compares colours and not the choice, a custom "#ffffff" finds the image that white made.
  const settings = { background, color: shown.slice(1) } satisfies Json
  const known = images
    .madeOf(cutOut)
    .find(({ parent, settings: other }) => parent === cutOut && other?.color === settings.color)
  if (known) return known
  const made = await onColor(await cutOut.load(), shown, formatOf(cutOut))
  return images.addMade(cutOut, { type: 'background_replaced', settings }, made)
}
