import { readBoolField, readStringField } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { ChatIcon, type IconDrawing } from '#ui/icons.tsx'
import { newChatLocation } from '../locations.ts'
import type { AiToolDefinition } from './ai-tool-definition.ts'
import { aiToolIcon } from './ai-tool-icon.ts'
import { aiToolRoutePath, videoKindOf } from './ai-tool-route.ts'

/** An AI tool, or the chat, as lists offer it. */
export interface AiFeatureEntry {
  readonly key: string
  readonly title: string
  readonly description: string
  readonly subtitle: string
  readonly icon: IconDrawing
  readonly route: string
  readonly featured: boolean
}

export const AiFeatureEntry = {
  fromTool: (tool: AiToolDefinition): AiFeatureEntry => ({
    key: tool.slug,
    title: tool.name,
    description: tool.description,
    subtitle: aiToolSummary(tool),
    icon: aiToolIcon(tool.icon, tool.slug),
    route: aiToolRoutePath(tool),
    featured: isFeatured(tool) || videoKindOf(tool) !== undefined,
  }),

  chatEntry(): AiFeatureEntry {
    const text = copyText('پرسش و پاسخ با مدل‌های هوش مصنوعی')
    return {
      key: 'chat',
      title: copyText('گفت‌وگو با هوش مصنوعی'),
      description: text,
      subtitle: text,
      icon: ChatIcon,
      route: newChatLocation,
      featured: false,
    }
  },
}

/** What the server says in short, else the beginning of the description. */
export function aiToolSummary({ raw, description }: Pick<AiToolDefinition, 'raw' | 'description'>): string {
  const text = description.trim()
  const end = text.search(/[.؛;:\n]|،\s/)
  return readStringField(raw, 'summary').trim() || (end > 0 ? text.slice(0, end) : text).trim()
}

const isFeatured = ({ presentation }: AiToolDefinition) =>
  presentation !== null && readBoolField(presentation, 'featured')

/** Featured tools as the server orders them, then the chat and the others, the best known first. */
export function buildAiFeatureEntries(tools: readonly AiToolDefinition[]): AiFeatureEntry[] {
  if (tools.length === 0) return []
  const entries = tools.map(AiFeatureEntry.fromTool)
  const rest = [AiFeatureEntry.chatEntry(), ...entries.filter(({ featured }) => !featured)]
  return [
    ...entries.filter(({ featured }) => featured),
    ...rest.sort((a, b) => aiFeatureRank(a.key) - aiFeatureRank(b.key)),
  ]
}

/** Those of the wanted keys that are offered, in the order of the keys. */
export const pickAiFeatureEntries = (
  entries: readonly AiFeatureEntry[],
  keys: readonly string[],
  limit = keys.length,
): AiFeatureEntry[] => keys.flatMap((key) => entries.findLast((entry) => entry.key === key) ?? []).slice(0, limit)

const bestKnown = [
  'chat',
  'question_solver',
  'quiz_generator',
  'flashcard_generator',
  'image_background_remover',
  'image_upscaler',
  'natural_translator',
]

function aiFeatureRank(key: string): number {
  const position = bestKnown.indexOf(key)
  return position < 0 ? bestKnown.length : position
}
