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

interface Presentation {
  readonly title?: string
  readonly blurb?: string
  /** The name of its illustration. */
  readonly art?: string
  /** What people look for it by, where none of its texts says so. */
  readonly words?: string
}

/** What the application itself says and shows of the tools it knows. */
const known = new Map<string, Presentation>([
  ['chat', { blurb: 'سؤال بپرسید، ایده بگیرید و مشاوره دریافت کنید', art: 'tool_chat', words: 'چت، گفتگو' }],
  [
    'video_generator',
    {
      title: 'ساخت ویدیو با AI',
      blurb: 'از متن یا عکس‌های شما ویدئو بسازید',
      art: 'tool_video',
      words: 'فیلم، کلیپ',
    },
  ],
  [
    'video_character_swap',
    {
      title: 'تغییر شخصیت در ویدیو',
      blurb: 'چهره و لباس شخصیت ویدئو را با یک عکس عوض کنید',
      art: 'tool_faceswap',
    },
  ],
  ['video_face_swap', { title: 'تعویض چهره در ویدیو', art: 'tool_faceswap' }],
  [
    'natural_translator',
    { title: 'ترجمه هوشمند', blurb: 'ترجمهٔ دقیق و طبیعی به چند زبان', art: 'tool_translate', words: 'مترجم' },
  ],
  ['persian_spell_checker', { title: 'اصلاح نگارش', blurb: 'متن بدون غلط و حرفه‌ای', art: 'tool_writing' }],
  ['persian_rewriter', { art: 'tool_writing' }],
  ['presentation_builder', { words: 'ارائه، اسلاید، پاورپوینت' }],
  ['ad_copy_generator', { words: 'آگهی، تبلیغ' }],
  ['resume_builder', { words: 'رزومه، سی‌وی' }],
  [
    'image_background_remover',
    { title: 'حذف پس‌زمینه', blurb: 'حذف خودکار پس‌زمینهٔ تصاویر با هوش مصنوعی', art: 'tool_bg_remove' },
  ],
  ['image_upscaler', { title: 'افزایش کیفیت عکس', blurb: 'بهبود وضوح، جزئیات و کیفیت تصاویر', art: 'tool_upscale' }],
  [
    'question_solver',
    {
      title: 'حل سؤال',
      blurb: 'پاسخ دقیق و مرحله‌به‌مرحله به سؤال‌های شما',
      art: 'tool_solver',
      words: 'ریاضی، مسئله، تمرین',
    },
  ],
  ['quiz_generator', { title: 'سؤال‌ساز و آزمون‌ساز', blurb: 'تولید سؤال، آزمون و تمرین‌های آموزشی', art: 'tool_quiz' }],
  [
    'flashcard_generator',
    { title: 'فلش‌کارت‌ساز', blurb: 'ساخت سریع فلش‌کارت برای یادگیری بهتر', art: 'tool_flashcards' },
  ],
])

export function aiFeatureShortTitle({ key, title }: AiFeatureEntry): string {
  const own = known.get(key)?.title
  return own ? copyText(own) : title
}

export function aiFeatureBlurb({ key, subtitle, description }: AiFeatureEntry): string {
  const own = known.get(key)?.blurb
  return own ? copyText(own) : subtitle || description
}

export const aiFeatureWords = ({ key }: AiFeatureEntry): string | undefined => known.get(key)?.words

export const aiFeatureArtKey = ({ key }: AiFeatureEntry): string | undefined => known.get(key)?.art
