import {
  type JsonMap,
  readBoolField,
  readDouble,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { readTexts } from '#features/ai/hub/tools/tool-config.ts'
import { detectTextDirectionByMajority } from '#ui/text/text-direction.ts'
import { isReelContent } from './social-content-config.ts'

/** A caption or a script for a reel that the server has written and keeps. */
export type SocialContent = ReturnType<typeof SocialContent.fromJson>

export const SocialContent = {
  fromJson(json: JsonMap) {
    const tool = readStringField(json, 'tool')
    const contentType = readStringField(json, 'content_type')
    const isReel = isReelContent(contentType, tool)
    const content = readMapOrNull(json, 'content')
    const brand = readMapOrNull(json, 'brand_profile')
    const status = readStringField(json, 'status', 'draft')
    return {
      id: readStringField(json, 'id'),
      /** The slug of the tool that wrote it. */
      tool,
      contentType,
      isReel,
      objective: readStringOrNull(json, 'objective'),
      /** "draft", "generating", "completed" or "failed". */
      status,
      /** The server still writes it. */
      isGenerating: status === 'generating',
      failureCode: readStringOrNull(json, 'failure_code'),
      version: readIntField(json, 'version'),
      title: readStringOrNull(json, 'title'),
      topic: readStringOrNull(json, 'topic'),
      brandProfile: brand && { id: readStringField(brand, 'id'), name: readStringField(brand, 'name') },
      updatedAt: readStringOrNull(json, 'updated_at'),
      /** The choices that it was written with. */
      settings: readMapField(json, 'settings'),
      caption: content && !isReel ? SocialCaption.fromJson(content) : null,
      reel: content && isReel ? ReelScript.fromJson(content) : null,
      /** What is copied and shared. */
      text: readStringField(json, 'text'),
      hooks: readMapList(json, 'hooks').map(SocialHook.fromJson),
      guidance: SocialGuidance.fromJson(readMapField(json, 'guidance')),
      versions: readMapList(json, 'versions').map(SavedVersion.fromJson),
    }
  },
}

/** Else there is only the news that it exists. */
export const hasUsableResult = ({ version, caption, reel }: SocialContent): boolean =>
  version >= 1 && ((caption?.variants.length ?? 0) > 0 || (reel?.scenes.length ?? 0) > 0)

export type SocialCaption = ReturnType<typeof SocialCaption.fromJson>

const SocialCaption = {
  fromJson: (json: JsonMap) => ({
    variants: readMapList(json, 'variants').map(CaptionVariant.fromJson),
    /** The key of the chosen variant. */
    selected: readStringOrNull(json, 'selected'),
  }),
}

type CaptionVariant = ReturnType<typeof CaptionVariant.fromJson>

const CaptionVariant = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readStringField(json, 'label'),
    hook: readStringField(json, 'hook'),
    body: readStringField(json, 'body'),
    cta: readStringField(json, 'cta'),
    hashtags: readStringList(json, 'hashtags'),
    keywords: readStringList(json, 'keywords'),
  }),
}

export const shownVariant = (caption: SocialCaption | null): CaptionVariant | undefined =>
  caption?.variants.find(({ key }) => key === caption.selected) ?? caption?.variants[0]

export type ReelScript = ReturnType<typeof ReelScript.fromJson>

const ReelScript = {
  fromJson: (json: JsonMap) => ({
    title: readStringField(json, 'title'),
    goal: readStringField(json, 'goal'),
    hook: readStringField(json, 'hook'),
    /** Seconds: how long it should be, and how long its words take. */
    duration: readIntField(json, 'duration'),
    estimatedDuration: readIntField(json, 'estimated_duration'),
    wordCount: readIntField(json, 'word_count'),
    /** How many words can be said in that time; 0 is no limit. */
    wordBudget: readIntField(json, 'word_budget'),
    scenes: readMapList(json, 'scenes').map(ReelScene.fromJson),
    voiceover: readStringField(json, 'voiceover'),
    shotList: readStringList(json, 'shot_list'),
    bRoll: readStringList(json, 'b_roll'),
    cta: readStringField(json, 'cta'),
    caption: readStringField(json, 'caption'),
    hashtags: readStringList(json, 'hashtags'),
    keywords: readStringList(json, 'keywords'),
    /** It tells of an experience that the user may not have had. */
    isExample: readBoolField(json, 'is_example'),
  }),
}

export type ReelScene = ReturnType<typeof ReelScene.fromJson>

const ReelScene = {
  fromJson: (json: JsonMap) => ({
    order: readIntField(json, 'order'),
    /** Seconds from the beginning. */
    startTime: readDouble(json.start_time) ?? 0,
    endTime: readDouble(json.end_time) ?? 0,
    visual: readStringField(json, 'visual'),
    spokenText: readStringField(json, 'spoken_text'),
    onScreenText: readStringField(json, 'on_screen_text'),
    notes: readStringField(json, 'notes'),
  }),
}

/** What the user can change of a scene. */
export type ScenePart = 'visual' | 'spokenText' | 'onScreenText' | 'notes'

/** A first line to choose from. */
export type SocialHook = ReturnType<typeof SocialHook.fromJson>

const SocialHook = {
  fromJson: (json: JsonMap) => ({
    text: readStringField(json, 'text'),
    typeLabel: readStringOrNull(json, 'type_label'),
  }),
}

/** What the last check has found, in short. */
type SocialGuidance = ReturnType<typeof SocialGuidance.fromJson>

const SocialGuidance = {
  fromJson: (json: JsonMap) => ({
    available: readBoolField(json, 'available'),
    statuses: readTexts(json.statuses),
    notices: readMapList(json, 'notices').map((notice) => ({
      key: readStringField(notice, 'key'),
      kind: readStringField(notice, 'kind'),
      severity: readStringField(notice, 'severity'),
    })),
    /** The keys of notices that the user doesn't want to see again. */
    dismissed: readStringList(json, 'dismissed'),
    lastVerifiedAt: readStringOrNull(json, 'last_verified_at'),
  }),
}

/** How much there is to look at before one publishes. */
export const openNoticeCount = ({ notices, dismissed }: SocialGuidance): number =>
  notices.filter(({ key, severity }) => ['attention', 'risk'].includes(severity) && !dismissed.includes(key)).length

/** A part as a fix changes it; whatever is no part of its own is the main text. */
export function partText({ caption, reel }: SocialContent, part: string): string {
  const parts = reel ?? shownVariant(caption)
  if (!parts) return ''
  if (part === 'hook' || part === 'cta') return parts[part]
  if (part === 'hashtags') return parts.hashtags.join(' ')
  return 'body' in parts ? parts.body : [parts.voiceover, parts.caption].filter(Boolean).join('\n\n')
}

/** A part as the user edits it: by its name, as the server knows it. */
export function editedPart({ caption, reel }: SocialContent, part: string): string {
  const parts: object = reel ?? shownVariant(caption) ?? {}
  const text = (parts as Readonly<Record<string, unknown>>)[part]
  if (part === 'hashtags') return Array.isArray(text) ? text.join(' ') : ''
  return typeof text === 'string' ? text : ''
}

/** Of the whole post: a part that begins with a Latin name reads on like the others. */
export const postDirection = ({ text }: SocialContent) => detectTextDirectionByMajority(text)
