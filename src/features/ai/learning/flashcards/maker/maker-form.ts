import type { JsonMap } from '#core/api/json.ts'
import type { SharedFile } from '#core/navigation/hand-off.ts'
import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { normalizeDigits } from '#ui/format/digits.ts'
import { canUploadDocument, type FlashcardToolConfig } from '../../records/flashcard-config.ts'

/** What the cards are to be made from, where that is known. */
export interface MakerStart {
  readonly questionIds: readonly string[]
  readonly attemptId?: string
  readonly runId?: string
  readonly prefill?: string
  readonly sharedFile?: SharedFile
}

/** What the user wants to learn, and how. */
export interface MakerForm {
  /** "text", "document" or "topic"; what the user comes with has a source of its own. */
  readonly source: string
  readonly text: string
  readonly sourceFile: File | null
  readonly topic: string
  /** Both as typed; without the first one the whole file is read. */
  readonly pageStart: string
  readonly pageEnd: string
  /** Nothing leaves it to the server. */
  readonly count?: number
  readonly language?: string
  /** Each side of the cards has a language of its own. */
  readonly isBilingual: boolean
  readonly frontLanguage?: string
  readonly backLanguage?: string
  readonly difficulty?: string
  /** Nothing is added to what the source says. */
  readonly isSourceOnly: boolean
}

/** What the user has brought along from another tool; it can't be changed here. */
export function linkedSource({ questionIds, attemptId, runId }: MakerStart): string | undefined {
  if (questionIds.length > 0) return 'questions'
  if (attemptId) return 'mistakes'
  return runId ? 'transcript' : undefined
}

export function availableSources(config: FlashcardToolConfig): ToolOption[] {
  const keys = ['text', 'topic', ...(canUploadDocument(config) ? ['document'] : [])]
  return config.sources.filter(({ key }) => keys.includes(key))
}

function defaultSource(config: FlashcardToolConfig, { prefill = '', sharedFile }: MakerStart): string {
  const keys = availableSources(config).map(({ key }) => key)
  const wanted = [sharedFile && 'document', prefill.trim() && 'text', 'document', 'text', 'topic']
  return wanted.find((key) => key && keys.includes(key)) || config.sources[0]?.key || 'topic'
}

function defaultCount({ features, cardCounts, defaultCount: wanted }: FlashcardToolConfig): number | undefined {
  if (features.has('suggested_count')) return undefined
  return cardCounts.find((count) => count === wanted) ?? cardCounts[0] ?? wanted ?? undefined
}

export function firstForm(config: FlashcardToolConfig, start: MakerStart): MakerForm {
  return {
    source: linkedSource(start) ?? defaultSource(config, start),
    text: start.prefill ?? '',
    sourceFile: null,
    topic: '',
    pageStart: '',
    pageEnd: '',
    count: defaultCount(config),
    language: config.defaultLanguage ?? undefined,
    isBilingual: false,
    difficulty: config.defaultDifficulty ?? undefined,
    isSourceOnly: config.defaultSourceOnly,
  }
}

/** The form within what is offered now. */
export function fittedForm(form: MakerForm, config: FlashcardToolConfig, start: MakerStart): MakerForm {
  const isOffered = linkedSource(start) !== undefined || availableSources(config).some(({ key }) => key === form.source)
  const isCounted = form.count === undefined || config.cardCounts.includes(form.count)
  return {
    ...form,
    source: isOffered ? form.source : defaultSource(config, { ...start, prefill: form.text }),
    count: isCounted ? form.count : defaultCount(config),
  }
}

/** Both sides begin with a language, and not with the same one. */
export function bilingualForm(form: MakerForm, { languages }: FlashcardToolConfig): Partial<MakerForm> {
  const { frontLanguage = languages[0]?.key, backLanguage = languages.at(-1)?.key } = form
  return { isBilingual: true, frontLanguage, backLanguage }
}

export const maxTextLength = ({ limits, maxChars }: FlashcardToolConfig): number =>
  limits.get('max_input_chars') || maxChars

/** What keeps the form from being sent, with the code for the error card. */
export function formProblem(form: MakerForm, config: FlashcardToolConfig, { isGuest = false }) {
  const { source, text, topic } = form
  if (source === 'document') return form.sourceFile ? undefined : problem('اول فایل را انتخاب کنید.')
  if (source === 'topic') return trimmedCharCount(topic) < 3 ? problem('موضوع فلش‌کارت‌ها را بنویسید.') : undefined
  if (source !== 'text') return undefined
  const most = maxTextLength(config)
  const count = trimmedCharCount(text)
  if (count === 0) return problem('متن جزوه یا درس را بچسبانید یا بنویسید.')
  return lengthProblem(count, most, isGuest)
}

/** What a run is asked for, beside a file. */
export function toMakerRequest(form: MakerForm, config: FlashcardToolConfig, start: MakerStart): JsonMap {
  const { source, count, difficulty } = form
  return {
    action: 'generate',
    source_type: source,
    ...sourceFields(form, config, start),
    ...(count === undefined ? { suggested: true } : { count }),
    ...languageFields(form, config),
    ...(difficulty !== undefined && { difficulty }),
    ...(source !== 'topic' && { source_only: form.isSourceOnly }),
  }
}

function sourceFields(form: MakerForm, { features }: FlashcardToolConfig, start: MakerStart): JsonMap {
  switch (form.source) {
    case 'text':
      return { text: form.text.trim() }
    case 'topic':
      return { topic: form.topic.trim() }
    case 'questions':
      return { question_ids: start.questionIds }
    case 'mistakes':
      return { attempt_id: start.attemptId }
    case 'transcript':
      return { source_run: start.runId }
    default:
      return features.has('page_range') ? pageFields(form) : {}
  }
}

function pageFields({ pageStart, pageEnd }: MakerForm): JsonMap {
  const [start, end] = [pageStart, pageEnd].map((page) => Number.parseInt(normalizeDigits(page), 10)) as [
    number,
    number,
  ]
  if (!(start > 0)) return {}
  return { page_start: start, page_end: end > 0 ? end : start }
}

function languageFields(form: MakerForm, { features }: FlashcardToolConfig): JsonMap {
  const { isBilingual, frontLanguage, backLanguage, language } = form
  if (isBilingual && features.has('bilingual') && frontLanguage && backLanguage) {
    return { front_language: frontLanguage, back_language: backLanguage }
  }
  return language ? { language } : {}
}
