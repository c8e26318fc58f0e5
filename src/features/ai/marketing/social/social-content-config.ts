import {
  isNumber,
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readMapField,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { type AiToolDefinition, findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readTexts } from '#features/ai/hub/tools/tool-config.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

/** What the server says of a tool that writes captions or scripts for reels: its choices, limits and labels. */
export type SocialContentConfig = ReturnType<typeof SocialContentConfig.fromTool>

export const SocialContentConfig = {
  fromTool(tool: Pick<AiToolDefinition, 'slug' | 'raw' | 'controls'>) {
    const [social, caption, reel, input] = ['social', 'caption', 'reel', 'input'].map((section) =>
      readMapField(tool.raw, section),
    ) as [JsonMap, JsonMap, JsonMap, JsonMap]
    const textInput = findTextInput(tool)
    const contentType = readStringField(social, 'content_type')
    return {
      toolSlug: tool.slug,
      contentType,
      isReel: isReelContent(contentType, tool.slug),
      actions: readToolOptions(social, 'actions'),
      objectives: readToolOptions(social, 'objectives'),
      tones: readToolOptions(social, 'tones'),
      languages: readToolOptions(social, 'languages'),
      ctaTypes: readToolOptions(social, 'cta_types'),
      hashtagStrategies: readToolOptions(social, 'hashtag_strategies'),
      hookTypes: readToolOptions(social, 'hook_types'),
      fixTargets: readToolOptions(social, 'fix_targets'),
      features: SocialFeatureFlags.fromJson(readMapField(social, 'features')),
      /** How many first lines one asks for. */
      hooksCount: readIntField(social, 'hooks_count'),
      maxHashtags: readIntField(social, 'max_hashtags'),
      /** Labels of a check's results and of what is checked. */
      statuses: readTexts(social.statuses),
      dimensions: readTexts(social.dimensions),
      disclaimer: readStringField(social, 'disclaimer'),
      signInForMore: readBoolField(social, 'sign_in_for_more'),
      captionTypes: readToolOptions(caption, 'types'),
      captionLengths: readToolOptions(caption, 'lengths'),
      lengthWords: readWordRanges(readMapField(caption, 'length_words')),
      reelTypes: readToolOptions(reel, 'types'),
      reelDurations: readToolOptions(reel, 'durations'),
      /** Seconds; 0 is no limit, here and below. */
      durationMin: readIntField(reel, 'duration_min'),
      durationMax: readIntField(reel, 'duration_max'),
      cameraModes: readToolOptions(reel, 'camera_modes'),
      minChars: looseIntOrNull(input.min_chars) ?? textInput?.minChars ?? 0,
      maxChars: looseIntOrNull(input.max_chars) ?? textInput?.maxChars ?? 0,
      placeholder: readStringOrNull(input, 'placeholder'),
      /** What the form begins with, by the keys of the tool's controls. */
      defaults: new Map(
        tool.controls.flatMap(({ key, defaultValue }) => (defaultValue === null ? [] : [[key, defaultValue]])),
      ),
    }
  },
}

/** A content says itself what it is; else the tool tells. */
export const isReelContent = (contentType: string, tool: string): boolean =>
  contentType === 'instagram_reel_script' || tool === 'reels_script_writer'

const SocialFeatureFlags = {
  fromJson: (json: JsonMap) => ({
    brandProfiles: readBoolField(json, 'brand_profiles'),
    hooks: readBoolField(json, 'hooks'),
    cta: readBoolField(json, 'cta'),
    hashtags: readBoolField(json, 'hashtags'),
    keywords: readBoolField(json, 'keywords'),
    policyGuidance: readBoolField(json, 'policy_guidance'),
    prePublishCheck: readBoolField(json, 'pre_publish_check'),
    trendResearch: readBoolField(json, 'trend_research'),
  }),
}

/** The fewest and the most words of each length. */
const readWordRanges = (json: JsonMap): ReadonlyMap<string, readonly [least: number, most: number]> =>
  new Map(
    Object.entries(json).flatMap(([length, range]) => {
      if (!Array.isArray(range) || range.length !== 2) return []
      const [least, most] = range
      return isNumber(least) && isNumber(most) ? [[length, [Math.trunc(least), Math.trunc(most)] as const]] : []
    }),
  )
