/*
 * Turns the raw definition of the tool into typed choices, labels, limits and flags for the ad
 * form and the result. Options come from the `ad` and `social` sections, while defaults come from
 * the tool's controls. The lookups below then answer for one channel or part and supply a fallback
 * where the server's data has no entry.
 */
import {
  isJsonMap,
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { readFlags, readLimits, readTexts } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel, readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

/** What the server says of the tool that writes ads: its choices, and what an ad consists of on each channel. */
export type AdCopyConfig = ReturnType<typeof AdCopyConfig.fromTool>

export const AdCopyConfig = {
  // Derived from the definition alone and not kept in step with it: whoever receives a new
  // definition has to call this again.
  fromTool({ raw, controls }: Pick<AiToolDefinition, 'raw' | 'controls'>) {
    const ad = readMapField(raw, 'ad')
    const social = readMapField(raw, 'social')
    const input = readMapField(raw, 'input')
    // Undefined when the tool has no such control. The defaults then become null, and the tones
    // fall back to those in the `social` section.
    const controlOf = (key: string) => controls.find((control) => control.key === key)
    return {
      actions: readToolOptions(social, 'actions'),
      objectives: readToolOptions(ad, 'objectives'),
      channels: readToolOptions(ad, 'channels'),
      channelParts: readPartLists(readMapField(ad, 'channel_parts')),
      /** In characters, by channel and part. */
      channelLimits: readPartLimits(readMapField(ad, 'channel_limits')),
      lengths: readToolOptions(ad, 'lengths'),
      rewrites: readToolOptions(ad, 'rewrites'),
      partLabels: readTexts(ad.part_labels),
      tones: controlOf('tone')?.choices ?? readToolOptions(social, 'tones'),
      languages: readToolOptions(social, 'languages'),
      ctaTypes: readToolOptions(social, 'cta_types'),
      /** Such as "translation", "instagram_handoff" and "product_integration". */
      features: readFlags(readMapField(ad, 'features')),
      defaultObjective: controlOf('objective')?.defaultValue ?? null,
      defaultChannel: controlOf('channel')?.defaultValue ?? null,
      defaultTone: controlOf('tone')?.defaultValue ?? null,
      inputPlaceholder: readStringOrNull(input, 'placeholder'),
      /** 0 is no limit. */
      maxChars: readIntField(input, 'max_chars'),
      signInForMore: readBoolField(social, 'sign_in_for_more'),
    }
  },
}

/**
 * A channel whose value is not an array gets no entry, so that `partsFor` moves on to its
 * fallbacks. A channel with an array gets one even if the list is empty, and `partsFor` then
 * returns that empty list.
 */
const readPartLists = (json: JsonMap): ReadonlyMap<string, readonly string[]> =>
  new Map(
    Object.entries(json).flatMap(([channel, parts]) =>
      Array.isArray(parts) ? [[channel, readStringList(json, channel)]] : [],
    ),
  )

/**
 * Channels whose limits are not an object are dropped. If a channel holds only a limit of 90 for
 * `body`, `limitFor` gives 90 for `body` and 0 for its `cta`.
 */
const readPartLimits = (json: JsonMap): ReadonlyMap<string, ReadonlyMap<string, number>> =>
  new Map(
    Object.entries(json).flatMap(([channel, limits]) => (isJsonMap(limits) ? [[channel, readLimits(limits)]] : [])),
  )

export const channelLabel = ({ channels }: AdCopyConfig, channel: string | undefined): string =>
  optionLabel(channels, channel)

/**
 * A part without a label is shown by its key, so `cta` stays `cta`.
 */
export const adPartLabel = ({ partLabels }: AdCopyConfig, part: string): string => partLabels.get(part) ?? part

/**
 * The last resort, used when the server lists parts neither for the channel nor for `general`.
 */
const usualParts = ['headline', 'hook', 'body', 'cta']

/** What an ad consists of there, in the order in which it is read. */
export const partsFor = ({ channelParts }: AdCopyConfig, channel: string): readonly string[] =>
  channelParts.get(channel) ?? channelParts.get('general') ?? usualParts

/** 0 is no limit. */
export const limitFor = ({ channelLimits }: AdCopyConfig, channel: string, part: string): number =>
  channelLimits.get(channel)?.get(part) ?? 0
