/*
 * Turns the loosely typed `image` part of a tool's definition into a config with defaults filled
 * in, and works out waiting times and output sizes from it. `fromTool` does the reading and hands
 * the nested region to `SubjectRegionConfig`. Both config types are inferred from what these
 * readers return, so a field added there is in the type at once. The functions further down keep
 * no state: they combine the config or a chosen scale with a photo's size.
 */
import { actionPath } from '#core/api/action-path.ts'
import {
  isNumber,
  type JsonMap,
  readIntField,
  readMapField,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags } from '#features/ai/hub/tools/tool-config.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

/** What an image tool takes and offers, as its definition tells. Limits of 0 are none. */
export type ImageToolConfig = ReturnType<typeof ImageToolConfig.fromTool>

/**
 * Used both when the definition names no path and when `actionPath` gives nothing for the one it
 * names.
 */
const usualUploadPath = '/ai/images'

export const ImageToolConfig = {
  fromTool({ slug, raw }: Pick<AiToolDefinition, 'slug' | 'raw'>) {
    const json = readMapField(raw, 'image')
    const limits = readMapField(json, 'limits')
    const upload = readMapField(json, 'upload')
    const timing = readMapField(json, 'timing')
    const features = readMapField(json, 'features')
    // Kept as null when absent, unlike the maps above, because its mere presence decides whether
    // drawing is offered.
    const region = readMapOrNull(json, 'region')
    // The slug picks the operation only where the definition names none, and also rules out a
    // region; `isUpscale` goes by the operation alone.
    const isUpscaler = slug === 'image_upscaler'
    const operation = readStringField(json, 'operation', isUpscaler ? 'upscale' : 'background_removal')
    return {
      isUpscale: operation === 'upscale',
      formats: readStringList(json, 'formats'),
      maxFileMb: readIntField(limits, 'max_file_mb'),
      maxWidth: readIntField(limits, 'max_width'),
      maxHeight: readIntField(limits, 'max_height'),
      maxInputPixels: readIntField(upload, 'max_input_pixels') || readIntField(limits, 'max_input_pixels'),
      secondsBase: isNumber(timing.seconds_base) ? timing.seconds_base : null,
      secondsPerMegapixel: isNumber(timing.seconds_per_megapixel) ? timing.seconds_per_megapixel : null,
      uploadPath: actionPath(readStringField(upload, 'path', usualUploadPath)) ?? usualUploadPath,
      uploadField: readStringField(upload, 'field', 'file'),
      uploadTool: readStringField(upload, 'tool', slug),
      available: json.available !== false,
      backgrounds: readToolOptions(json, 'backgrounds'),
      scales: readToolOptions(json, 'scales'),
      modes: readToolOptions(json, 'modes'),
      outputFormats: readToolOptions(json, 'output_formats'),
      maxOutputPixels: readIntField(json, 'max_output_pixels'),
      features: readFlags(features),
      notice: readStringOrNull(json, 'notice'),
      /** Where users may draw a line round what is to stay. */
      region: !isUpscaler && region && features.region !== false ? SubjectRegionConfig.fromJson(region) : null,
    }
  },
}

/** How many points the line round a subject may have. */
export type SubjectRegionConfig = ReturnType<typeof SubjectRegionConfig.fromJson>

/**
 * Declared after `fromTool`, which works because it is read only when that is called; a call while
 * this module still loads would throw.
 */
const SubjectRegionConfig = {
  fromJson(json: JsonMap) {
    // Fewer than three corners enclose nothing. `maxPoints` is raised to this too, so 5 and 4
    // become 5 and 5. `simplifyRegion` relies on that: it loops until the line fits `maxPoints`,
    // yet always keeps both end points, so a limit below 2 would never let it end.
    const minPoints = Math.max(readIntField(json, 'min_points', 3), 3)
    return {
      minPoints,
      maxPoints: Math.max(readIntField(json, 'max_points', 600), minPoints),
      hint: readStringOrNull(json, 'hint'),
    }
  },
}

interface Size {
  readonly width: number
  readonly height: number
}

/** How many seconds the tool takes for a photo of that size; nothing where that is not known. */
export function estimateProcessingSeconds(config: ImageToolConfig, { width, height }: Size): number | undefined {
  const { secondsBase, secondsPerMegapixel } = config
  // One of the two is enough for an estimate; the other then counts as 0.
  if (secondsBase === null && secondsPerMegapixel === null) return undefined
  // With a base of 4 and 2 per megapixel, 4000 × 3000 gives 4 + 2 × 12 = 28.
  const seconds = (secondsBase ?? 0) + ((secondsPerMegapixel ?? 0) * width * height) / 1_000_000
  // At least 1, so that a quick job isn't announced as taking 0 seconds.
  return Math.max(Math.round(seconds), 1)
}

/** A scale that is a number; "auto" leaves it to the server. */
const factorOf = (scale: string | undefined): number | undefined =>
  scale !== undefined && /^\d+$/.test(scale) ? Number(scale) : undefined

/**
 * Gives nothing for "auto" or no scale, where the size can't be known beforehand; "4" makes 1000 ×
 * 800 into 4000 × 3200.
 */
export function upscaleOutputSize(scale: string | undefined, { width, height }: Size): Size | undefined {
  const factor = factorOf(scale)
  return factor === undefined ? undefined : { width: width * factor, height: height * factor }
}

/**
 * Judges a scale without a number by the largest one on offer, so a photo passes only if it would
 * fit even then.
 */
export function fitsMaxOutputPixels(
  { maxOutputPixels, scales }: Pick<ImageToolConfig, 'maxOutputPixels' | 'scales'>,
  scale: string | undefined,
  { width, height }: Size,
): boolean {
  if (maxOutputPixels < 1) return true
  // Keys such as "auto" drop out through the empty array, and the 1 keeps `Math.max` from giving
  // -Infinity when no number is left.
  const largest = Math.max(1, ...scales.flatMap(({ key }) => factorOf(key) ?? []))
  // Squared because the factor stretches both sides: 2000 × 1500 at "4" is 48 million pixels, too
  // many for a limit of 40 million. Exactly the limit still fits.
  return width * height * (factorOf(scale) ?? largest) ** 2 <= maxOutputPixels
}

/** In millions: "12" or "12.5". */
export const formatMegapixels = (pixels: number): string => (pixels / 1_000_000).toFixed(1).replace('.0', '')
