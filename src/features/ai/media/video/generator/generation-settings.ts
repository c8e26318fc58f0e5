import { isNumber, type JsonMap, readStringOrNull } from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import type { VideoModelCapabilities } from '../video-model.ts'

/** How a new video is to be, besides its prompt. What the model doesn't know stays here, but is not sent. */
export interface GenerationSettings {
  readonly duration: string | null
  readonly resolution: string | null
  readonly aspectRatio: string | null
  /** None leaves it to the model. */
  readonly cameraMotion: string | null
  readonly hasAudio: boolean
  readonly cfgScale: number | null
  readonly negativePrompt: string
  readonly seed: string
}

export const firstSettings: GenerationSettings = {
  duration: null,
  resolution: null,
  aspectRatio: null,
  cameraMotion: null,
  hasAudio: true,
  cfgScale: null,
  negativePrompt: '',
  seed: '',
}

/** As wide and high as the first reference picture. */
export const aspectOfImage = 'image'

export const aspectOptions = ({ aspectRatios }: VideoModelCapabilities, hasImages: boolean): readonly string[] =>
  hasImages ? [aspectOfImage, ...aspectRatios] : aspectRatios

/** What the model can do of it; its first offer in place of the rest. */
export function fitSettings(
  settings: GenerationSettings,
  model: VideoModelCapabilities,
  hasImages: boolean,
): GenerationSettings {
  const { duration, resolution, aspectRatio, cameraMotion, cfgScale, hasAudio } = settings
  const range = model.cfgScale
  return {
    ...settings,
    duration: offered(duration, model.durations),
    resolution: offered(resolution, model.resolutions),
    aspectRatio: offered(aspectRatio, aspectOptions(model, hasImages)),
    cameraMotion: model.cameraMotions.includes(cameraMotion ?? '') ? cameraMotion : null,
    cfgScale: range && clamp(cfgScale ?? range.usual, range.min, range.max),
    hasAudio: hasAudio && model.hasAudio,
  }
}

const offered = (choice: string | null, offers: readonly string[]): string | null =>
  choice !== null && offers.includes(choice) ? choice : (offers[0] ?? null)

/** As the server gets them with a price and with a job. */
export function optionsOf(settings: GenerationSettings, model: VideoModelCapabilities): JsonMap {
  const { duration, resolution, aspectRatio, cameraMotion, hasAudio, cfgScale } = settings
  const negativePrompt = settings.negativePrompt.trim()
  const seed = wholeNumber(settings.seed)
  return {
    ...(duration !== null && { duration: wholeNumber(duration) ?? duration }),
    ...(resolution !== null && { resolution }),
    ...(aspectRatio !== null && { aspect_ratio: aspectRatio }),
    ...(model.hasAudio && { audio: hasAudio }),
    ...(model.hasNegativePrompt && negativePrompt && { negative_prompt: negativePrompt }),
    ...(model.hasSeed && seed !== null && { seed }),
    ...(model.cfgScale && cfgScale !== null && { cfg_scale: Math.round(cfgScale * 100) / 100 }),
    ...(model.cameraMotions.length > 0 && cameraMotion !== null && { camera_motion: cameraMotion }),
  }
}

/** "5s" is none. */
const wholeNumber = (text: string): number | null => (/^\s*-?\d+\s*$/.test(text) ? Number(text) : null)

/** `settings` with those that an earlier video was made with. */
export function withRemixed(settings: GenerationSettings, options: JsonMap): GenerationSettings {
  const { audio, cfg_scale, negative_prompt } = options
  return {
    duration: readStringOrNull(options, 'duration') ?? settings.duration,
    resolution: readStringOrNull(options, 'resolution') ?? settings.resolution,
    aspectRatio: readStringOrNull(options, 'aspect_ratio') ?? settings.aspectRatio,
    cameraMotion: readStringOrNull(options, 'camera_motion') ?? settings.cameraMotion,
    hasAudio: typeof audio === 'boolean' ? audio : settings.hasAudio,
    cfgScale: isNumber(cfg_scale) ? cfg_scale : settings.cfgScale,
    negativePrompt: typeof negative_prompt === 'string' ? negative_prompt : settings.negativePrompt,
    seed: readStringOrNull(options, 'seed') ?? settings.seed,
  }
}
