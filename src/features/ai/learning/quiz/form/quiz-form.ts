/*
 * Holds the rules of the quiz form as functions without state. The generator state starts with
 * `firstForm`, passes the form through `fittedForm` after setting up its keeping and again
 * whenever the tool's definition changes, and asks `formProblem` before `toQuizRequest`. That last
 * order matters, because building the request refuses nothing.
 */
import type { JsonMap } from '#core/api/json.ts'
import { clamp } from '#core/clamp.ts'
import { lengthProblem, problem } from '#features/ai/hub/input/form-problem.ts'
import { trimmedCharCount } from '#features/ai/hub/input/input-text.ts'
import { pickOptionKey, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { normalizeDigits } from '#ui/format/digits.ts'
import { type EducationToolConfig, limitOf, maxInputChars } from '../../records/education-config.ts'

/** What the user wants asked. */
export interface QuizForm {
  /** "topic", "text", "document" or "questions". */
  readonly source: string
  readonly topic: string
  readonly text: string
  readonly sourceFile: File | null
  readonly count: number
  readonly difficulty?: string
  readonly types: readonly string[]
  /** Figures, charts and tables may belong to the questions. */
  readonly hasFigures: boolean
  readonly mode?: string
  /** Minutes, as typed. */
  readonly duration: string
  /** Here and below nothing leaves it to the server. */
  readonly subject?: string
  readonly level?: string
  readonly language?: string
  readonly scoring?: string
}

/** Solved questions that the user comes with. */
type QuestionIds = readonly string[]

const hasKey = (options: readonly ToolOption[], key: string | undefined) => options.some((option) => option.key === key)

export function availableSources(config: EducationToolConfig, questionIds: QuestionIds): ToolOption[] {
  const isAvailable = new Map([
    ['topic', true],
    ['text', true],
    ['document', config.features.has('document') && config.fileTypes.length > 0],
    ['questions', questionIds.length > 0],
  ])
  // A source that the map does not know, such as "web", gives undefined and is dropped even though
  // the config lists it. The config's order is kept.
  return config.sources.filter(({ key }) => isAvailable.get(key))
}

/**
 * What the user arrives with decides: solved questions go before a text, and a text before a
 * topic. A text of spaces alone does not count.
 */
function defaultSource({ sources }: EducationToolConfig, questionIds: QuestionIds, text: string): string {
  if (questionIds.length > 0 && hasKey(sources, 'questions')) return 'questions'
  if (text.trim() && hasKey(sources, 'text')) return 'text'
  return pickOptionKey(sources, 'topic') ?? 'topic'
}

function defaultTypes({ types, defaultTypes }: EducationToolConfig): string[] {
  // Defaults that are not offered fall away, so "open_ended" and "gone" leave "open_ended". If
  // none remains, the first kind offered is taken; the list is empty only when no kinds are
  // offered.
  const offered = defaultTypes.filter((key) => hasKey(types, key))
  return offered.length > 0 ? offered : types.slice(0, 1).map(({ key }) => key)
}

export function firstForm(config: EducationToolConfig, questionIds: QuestionIds, text = ''): QuizForm {
  // The maximum is brought to at least 1 first, so that the range for the count below is never
  // upside down. A default of 30 with a maximum of 20 gives 20, and a default of 0 gives 1.
  const most = clamp(limitOf(config, 'max_questions', 10), 1, 1000)
  return {
    source: defaultSource(config, questionIds, text),
    topic: '',
    text,
    sourceFile: null,
    count: clamp(limitOf(config, 'default_count', 10), 1, most),
    difficulty: pickOptionKey(config.difficulties, 'mixed'),
    types: defaultTypes(config),
    hasFigures: true,
    mode: pickOptionKey(config.modes, 'practice'),
    duration: '',
  }
}

/** The form within what is offered now; the number of questions only ever falls. */
export function fittedForm(form: QuizForm, config: EducationToolConfig, questionIds: QuestionIds): QuizForm {
  // The form's own number is the fallback, so a config that names no limit changes nothing. From
  // 20, a limit of 5 gives 5 and a limit of 40 leaves 20.
  const most = limitOf(config, 'max_questions', form.count)
  // Losing one kind keeps the others; the defaults step in only when no chosen kind is left.
  const types = form.types.filter((key) => hasKey(config.types, key))
  // This asks for what is usable and not merely listed: "questions" without any ids is replaced
  // too.
  const isOffered = hasKey(availableSources(config, questionIds), form.source)
  return {
    ...form,
    source: isOffered ? form.source : defaultSource(config, questionIds, form.text),
    count: most > 0 ? Math.min(form.count, most) : form.count,
    types: types.length > 0 ? types : defaultTypes(config),
    mode: pickOptionKey(config.modes, form.mode),
  }
}

/** What keeps the form from being sent, with the code for the error card. */
export function formProblem(form: QuizForm, config: EducationToolConfig, { isGuest = false }) {
  const { source, topic, text } = form
  const most = maxInputChars(config)
  // Counted without outer spaces, and an emoji counts as one character.
  const count = trimmedCharCount(text)
  if (source === 'document') return form.sourceFile ? undefined : problem('اول فایل را انتخاب کنید.')
  if (source === 'questions') return undefined
  // The minimum is at least 1, so an empty topic is refused even where the config asks for no
  // minimum.
  if (source !== 'text') {
    return trimmedCharCount(topic) < Math.max(1, config.minChars) ? problem('موضوع آزمون را بنویسید.') : undefined
  }
  if (count === 0) return problem('متن را بچسبانید یا بنویسید.')
  return lengthProblem(count, most, isGuest)
}

/** What a run is asked for, beside a file. */
export function toQuizRequest(form: QuizForm, config: EducationToolConfig, questionIds: QuestionIds): JsonMap {
  const { source, topic, text, count, difficulty, types, mode, subject, level, language, scoring } = form
  // `parseInt` reads ASCII digits only, so Persian ones are converted first: "۱۵" gives 15. An
  // empty field gives NaN, which fails the comparison below just as 0 does, and no time is sent.
  const minutes = Number.parseInt(normalizeDigits(form.duration), 10)
  const hasClock = mode === 'exam' && config.features.has('timer') && minutes > 0
  // Gathered under the server's names so that one filter can leave out whatever is undefined.
  const chosen = { difficulty, mode, subject, level, language, scoring_policy: scoring }
  // Spreading false adds nothing, so each condition drops its field. `visuals` differs: where the
  // feature exists it is sent even when false, so the user's refusal reaches the server.
  return {
    action: 'generate',
    source_type: source,
    ...(source === 'topic' && { topic: topic.trim() }),
    ...(source === 'text' && { text: text.trim() }),
    ...(source === 'questions' && { question_ids: questionIds }),
    count,
    ...(types.length > 0 && { types }),
    ...Object.fromEntries(Object.entries(chosen).filter(([, key]) => key !== undefined)),
    ...(hasClock && { duration_minutes: minutes }),
    ...(config.features.has('figures') && { visuals: form.hasFigures }),
  }
}

/** How much is set beyond what everybody sees. */
export const advancedCount = ({ subject, level, language, scoring }: QuizForm): number =>
  [subject, level, language, scoring].filter(Boolean).length
