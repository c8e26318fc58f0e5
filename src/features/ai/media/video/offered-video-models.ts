import { copyText } from '#core/theme/copy-text.ts'
import { type VideoModel, VideoModelCapabilities } from './video-model.ts'
import type { VideoToolConfig } from './video-tool-config.ts'

/** The key of the choice that is left to the server. */
export const autoModel = 'auto'

type Models = Pick<VideoToolConfig, 'models' | 'hasModelChoice' | 'defaultModel'>

const realModels = ({ models }: Models) => models.filter(({ key }) => key !== autoModel)

/** The models to choose from, in their order. */
export function offeredVideoModels(tool: Models): readonly VideoModel[] {
  const models = realModels(tool)
  if (tool.hasModelChoice && models.length > 0) {
    const isDefault = ({ key }: VideoModel) => key === tool.defaultModel
    return [...models.filter(isDefault), ...models.filter((model) => !isDefault(model))]
  }
  return [tool.models.find(({ key }) => key === autoModel) ?? automaticChoice(models), ...models]
}

const automaticChoice = (models: readonly VideoModel[]): VideoModel => ({
  key: autoModel,
  name: copyText('انتخاب خودکار'),
  badge: null,
  isRecommended: true,
  summary: copyText('بهترین مدل برای درخواست شما انتخاب می‌شود.'),
  details: [],
  capabilities: mergedVideoCapabilities(models.map(({ capabilities }) => capabilities)),
})

export const findOfferedVideoModel = (tool: Models, key: string | null | undefined): VideoModel | undefined =>
  offeredVideoModels(tool).find((model) => model.key === key)

/** What a screen begins with. */
export function initialVideoModelKey(tool: Models): string {
  const models = tool.hasModelChoice ? realModels(tool) : []
  return (models.find(({ key }) => key === tool.defaultModel) ?? models[0])?.key ?? autoModel
}

/** What can be set for a model; for "auto" whatever one of them knows. */
export function videoModelCapabilities(tool: Models, key: string): VideoModelCapabilities {
  const chosen = key === autoModel ? undefined : findOfferedVideoModel(tool, key)
  if (chosen) return chosen.capabilities
  const models = realModels(tool)
  if (models.length > 0) return mergedVideoCapabilities(models.map(({ capabilities }) => capabilities))
  return tool.models.find((model) => model.key === autoModel)?.capabilities ?? mergedVideoCapabilities([])
}

function mergedVideoCapabilities(all: readonly VideoModelCapabilities[]): VideoModelCapabilities {
  if (all.length === 0) return VideoModelCapabilities.fromJson({})
  const every = (read: (one: VideoModelCapabilities) => readonly string[]) => [...new Set(all.flatMap(read))]
  const any = (read: (one: VideoModelCapabilities) => boolean) => all.some(read)
  const largest = (read: (one: VideoModelCapabilities) => number) => Math.max(0, ...all.map(read))
  return {
    durations: inOrder(every((one) => one.durations)),
    resolutions: every((one) => one.resolutions),
    aspectRatios: every((one) => one.aspectRatios),
    hasAspectFromImage: all.every((one) => one.hasAspectFromImage),
    maxReferenceImages: largest((one) => one.maxReferenceImages),
    hasAudio: any((one) => one.hasAudio),
    hasNegativePrompt: any((one) => one.hasNegativePrompt),
    hasSeed: any((one) => one.hasSeed),
    cfgScale: mergedCfgScale(all),
    cameraMotions: every((one) => one.cameraMotions),
    cameraMotionLabels: new Map(all.flatMap((one) => [...one.cameraMotionLabels])),
    maxFaces: largest((one) => one.maxFaces),
    keepsAudio: any((one) => one.keepsAudio),
    hasEnhancement: any((one) => one.hasEnhancement),
    takesPrompt: any((one) => one.takesPrompt),
    maxReferenceVideos: largest((one) => one.maxReferenceVideos),
    maxReferenceVideoSeconds: largest((one) => one.maxReferenceVideoSeconds),
  }
}

/** By their length where all are numbers: "5s" is none. */
const inOrder = (durations: readonly string[]): readonly string[] =>
  durations.every((text) => text.trim() !== '' && Number.isFinite(Number(text)))
    ? durations.toSorted((a, b) => Number(a) - Number(b))
    : durations

function mergedCfgScale(all: readonly VideoModelCapabilities[]) {
  const ranges = all.map(({ cfgScale }) => cfgScale).filter((range) => range !== null)
  if (ranges.length === 0) return null
  return {
    min: Math.min(...ranges.map(({ min }) => min)),
    max: Math.max(...ranges.map(({ max }) => max)),
    usual: ranges[0]!.usual,
  }
}
