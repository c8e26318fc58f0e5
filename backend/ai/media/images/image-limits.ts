import type { Json } from '#backend/core/answers.ts'
import { canWorkOnPictures } from '../pictures.ts'

export const maxFileMb = 20
const maxInputPixels = 50_000_000

/** The members of a tool's "image" that both tools share. */
export const imageSection = (tool: string, { limits = {}, ...others }: Json & { limits?: Json }): Json => ({
  available: canWorkOnPictures(),
  formats: ['jpeg', 'png', 'webp', 'heic'],
  limits: { max_file_mb: maxFileMb, max_input_pixels: maxInputPixels, ...limits },
  upload: { path: '/ai/images', field: 'file', tool },
  ...others,
})

/** Why a result may not have helped. */
export const lowQuality = { key: 'low_quality', label: 'کیفیت خوبی نداشت' }
