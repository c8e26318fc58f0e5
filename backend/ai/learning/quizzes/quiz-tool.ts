import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import { exportOptions } from '#backend/ai/learning/exports/export-options.ts'
import type { Decks } from '#backend/ai/learning/flashcards/decks.ts'
import { materialFromCards } from '#backend/ai/learning/flashcards/questions-from-cards.ts'
import { generationPrice } from '#backend/ai/learning/generation-price.ts'
import { levels } from '#backend/ai/learning/solver/options.ts'
import type { Questions } from '#backend/ai/learning/solver/questions.ts'
import { unknownTopic } from '#backend/ai/learning/texts/lessons.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import { persianDigits } from '#backend/core/digits.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { type Attempts, gradeWaiting } from './attempts.ts'
import {
  type Material,
  materialFromMistakes,
  materialFromQuestions,
  materialFromText,
  materialFromTopic,
} from './material.ts'
import { pickQuestions } from './pick-questions.ts'
import { difficulties, types } from './quiz-question.ts'
import { modes, type Quiz, type QuizMode, type Quizzes, qualityJson, quizJson } from './quizzes.ts'

const subjects = [
  { key: 'mathematics', label: 'ریاضی' },
  { key: 'science', label: 'علوم' },
  { key: 'history', label: 'تاریخ' },
  { key: 'geography', label: 'جغرافیا' },
  { key: 'literature', label: 'ادبیات' },
  { key: 'english', label: 'زبان انگلیسی' },
]
const languages = [
  { key: 'fa', label: 'فارسی' },
  { key: 'en', label: 'انگلیسی' },
]
const scoringPolicies = [
  { key: 'plain', label: 'بدون نمرهٔ منفی' },
  { key: 'negative', label: 'با نمرهٔ منفی', description: 'هر سه جواب نادرست تستی، یک جواب درست را از بین می‌برد' },
]

const input = {
  action: z.enum(['generate', 'regenerate', 'add', 'grade']),
  source_type: z.enum(['topic', 'text', 'document', 'questions', 'mistakes', 'deck']).optional(),
  topic: z.string().max(300).optional(),
  text: z.string().optional(),
  document_id: z.string().optional(),
  question_ids: z.array(z.string()).min(1).optional(),
  attempt_id: z.string().optional(),
  deck_id: z.string().optional(),
  deck_filter: z.string().optional(),
  deck_topic: z.string().optional(),
  count: z.int().min(1).max(30).optional(),
  difficulty: keysOf(difficulties).optional(),
  types: z.array(keysOf(types)).min(1).optional(),
  mode: keysOf(modes).optional(),
  duration_minutes: z.int().min(1).optional(),
  subject: keysOf(subjects).optional(),
  level: keysOf(levels).optional(),
  language: keysOf(languages).optional(),
  scoring_policy: keysOf(scoringPolicies).optional(),
  visuals: z.boolean().optional(),
  quiz_id: z.string().optional(),
  question_id: z.string().optional(),
}

type QuizInput = z.output<z.ZodObject<typeof input>>

const maxChars = (isGuest: boolean) => (isGuest ? 1500 : 20_000)
const maxQuestions = (isGuest: boolean) => (isGuest ? 5 : 20)

const stages = [
  { key: 'reading', label: 'در حال خواندن منبع', seconds: 1 },
  { key: 'writing', label: 'در حال نوشتن سؤال‌ها', seconds: 2 },
  { key: 'verifying', label: 'در حال بررسی جواب‌ها', seconds: 1 },
]

const tooLittle =
  'در این متن نکته‌ای پیدا نشد که بتوان از آن سؤال ساخت؛ اعتباری کم نشد. متن بلندتری با جمله‌های کامل یا تعریف‌هایی مانند «واژه: معنی» بدهید.'

/** A text of which most can't be asked about. */
function tooFew(made: number, source: string | undefined): string {
  const count = persianDigits(made)
  return `${source === 'topic' ? 'دربارهٔ این موضوع' : 'از این منبع'} فقط ${count} سؤال بی‌ابهام درمی‌آید؛ اعتباری کم نشد. تعداد سؤال را ${count} بگذارید یا متن بلندتری بدهید.`
}

const otherTypes =
  'از این منبع با این نوع سؤال‌ها آزمونی ساخته نمی‌شود؛ اعتباری کم نشد. نوع‌های دیگر، مانند «صحیح و غلط» و «پاسخ کوتاه»، را هم انتخاب کنید.'

function problemWith(material: Material | undefined, { language, topic }: QuizInput): string {
  if (!material) return unknownTopic(topic)
  if (language && language !== material.language) {
    const name = labelOf(languages, material.language)
    return `سؤال‌های این منبع به زبان ${name} ساخته می‌شود و ترجمه‌شان نمی‌کنیم؛ اعتباری کم نشد. در «تنظیمات بیشتر» زبان ${name} را انتخاب کنید.`
  }
  return material.drafts.length > 0 ? otherTypes : tooLittle
}

interface Stores {
  quizzes: Quizzes
  attempts: Attempts
  questions: Questions
  decks: Decks
}

/** Makes quizzes, changes them, and grades written answers. */
export function quizTool({ uploads }: Backend, { quizzes, attempts, questions, decks }: Stores): AiTool {
  const resultOf = (action: string, quiz: Quiz): Json => ({
    output: quiz.title,
    result: { action, quiz: quizJson(quiz), quality: qualityJson(quiz.quality) },
  })

  /** Looks the source up at once, so that a missing one is refused, and reads it later. */
  const openSource = (request: QuizInput, { owner }: ToolContext): (() => Material | undefined) => {
    const { source_type: source, text = '', topic = '', visuals } = request
    switch (source) {
      case 'topic':
        if (!topic.trim()) refuse('topic', 'موضوع آزمون را بنویسید.')
        return () => materialFromTopic(topic, visuals)
      case 'text':
        if (!text.trim()) refuse('text', 'متن را بچسبانید یا بنویسید.')
        if ([...text.trim()].length > maxChars(!owner.customer)) refuse('text', 'متن از حد مجاز بلندتر است.')
        return () => materialFromText([text])
      case 'document': {
        const { pageTexts, name } = uploads.readDocument(owner, request.document_id ?? '')
        return () => materialFromText(pageTexts, name.replace(/\.\w+$/, ''))
      }
      case 'questions': {
        const solved = (request.question_ids ?? []).map((id) => questions.find(owner, id))
        return () => materialFromQuestions(solved)
      }
      case 'mistakes': {
        const attempt = attempts.find(owner, request.attempt_id ?? '')
        return () => materialFromMistakes(attempt)
      }
      case 'deck': {
        const deck = decks.find(owner, request.deck_id ?? '')
        return () => materialFromCards(deck, { filter: request.deck_filter, topic: request.deck_topic })
      }
      default:
        throw new ClientFault('a quiz needs its source')
    }
  }

  const generate = (request: QuizInput, context: ToolContext): RunPlan => {
    const { owner } = context
    const read = openSource(request, context)
    const count = Math.min(request.count ?? 10, maxQuestions(!owner.customer))
    const quiz = quizzes.add({
      owner,
      title: request.topic?.trim() || 'آزمون تازه',
      sourceType: request.source_type!,
      mode: (request.mode ?? 'practice') as QuizMode,
      durationMinutes: request.mode === 'exam' ? request.duration_minutes : undefined,
      count,
      types: request.types,
      difficulty: request.difficulty,
      subject: request.subject,
      level: request.level,
      scoring: request.scoring_policy === 'negative' ? 'negative' : 'plain',
      status: 'generating',
    })
    return {
      stages,
      hasProgress: true,
      credits: generationPrice(count),
      begin: (run) => (quiz.run = run),
      finish() {
        const material = read()
        const isWanted = material && (request.language ?? material.language) === material.language
        const picked = isWanted ? pickQuestions(material.drafts, { ...request, count }) : []
        quiz.run = undefined
        if (!material || picked.length === 0) {
          quizzes.remove(quiz)
          return failedRun(problemWith(material, request))
        }
        const isOwnText = ['text', 'document', 'topic'].includes(request.source_type!)
        // Four sentences give no ten questions, and are worth three.
        const most = Math.min(count, material.length ?? count)
        if (isOwnText && (picked.length * 2 < most || picked.length < Math.min(count, 3))) {
          quizzes.remove(quiz)
          return failedRun(tooFew(picked.length, request.source_type))
        }
        const { title, language, drafts, duplicates } = material
        Object.assign(quiz, { title, language, drafts })
        // Whoever asked for ten sees that three are missing.
        quiz.quality = { requested: count, kept: picked.length, duplicates, rejected: count - picked.length }
        quizzes.write(quiz, picked, 'نسخهٔ نخست')
        return { ...resultOf('generate', quiz), credits: generationPrice(picked.length) }
      },
    }
  }

  /** Further questions from the same source; `replaced` makes room for one. */
  const change = (request: QuizInput, { owner }: ToolContext): RunPlan => {
    const { action, question_id: replaced } = request
    const quiz = quizzes.findReady(owner, request.quiz_id ?? '')
    if (action === 'regenerate' && !quiz.versions.content.some(({ id }) => id === replaced)) {
      fail('NOT_FOUND', 404, 'این سؤال در آزمون نیست.')
    }
    return {
      stages: stages.slice(1),
      credits: 1,
      finish() {
        const known = quiz.versions.content
        const count = action === 'regenerate' ? 1 : quiz.count - known.length
        const old = known.find(({ id }) => id === replaced)
        // What it was about may be asked in another way.
        const others = known.filter((question) => question !== old)
        const drafts = quiz.drafts.filter(({ prompt }) => prompt !== old?.prompt)
        const sameType = old ? pickQuestions(drafts, { count, types: [old.type] }, others) : []
        const more = sameType.length > 0 ? sameType : pickQuestions(drafts, { ...quiz, count }, others)
        if (more.length === 0) return failedRun('از منبع این آزمون نمی‌شود سؤال تازهٔ دیگری ساخت؛ اعتباری کم نشد.')
        const changed = old ? known.map((question) => (question === old ? more[0]! : question)) : [...known, ...more]
        quizzes.write(quiz, changed, old ? 'جایگزینی یک سؤال' : 'سؤال‌های بیشتر')
        return resultOf(action, quiz)
      },
    }
  }

  const grade = (request: QuizInput, { owner }: ToolContext): RunPlan => {
    const attempt = attempts.find(owner, request.attempt_id ?? '')
    if (attempt.status === 'in_progress') fail('ACTION_NOT_ALLOWED', 409, 'اول آزمون را ثبت کنید.')
    return {
      stages: [{ key: 'grading', label: 'در حال خواندن پاسخ‌های تشریحی', seconds: 2 }],
      credits: 2,
      finish() {
        const count = gradeWaiting(attempt).length
        return {
          output:
            count > 0
              ? `${count} پاسخ تشریحی تصحیح شد.`
              : 'پاسخی نبود که بتوانیم با اطمینان تصحیح کنیم؛ اعتباری کم نشد.',
          ...(count === 0 && { credits: 0 }),
          result: { action: 'grade', attempt: attempts.json(attempt) },
        }
      },
    }
  }

  return aiTool({
    slug: 'quiz_generator',
    name: 'سؤال‌ساز و آزمون‌ساز',
    description: 'از متن، فایل یا موضوع درسی شما آزمون تستی و تشریحی با پاسخ‌نامه می‌سازد.',
    summary: 'آزمون با پاسخ‌نامه از متن یا موضوع شما',
    icon: 'quiz',
    resultKind: 'quiz',
    guestRuns: 4,
    price: 'هر آزمون 1 تا 4 اعتبار به تعداد سؤال‌ها، تصحیح تشریحی 2 اعتبار',
    definition: definitionOf,
    input,
    start(request, context) {
      const isForCustomers = request.action === 'regenerate' || request.source_type === 'document'
      if (!context.owner.customer && isForCustomers) fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      if (request.action === 'generate') return generate(request, context)
      return request.action === 'grade' ? grade(request, context) : change(request, context)
    },
  })
}

function definitionOf(isGuest: boolean): Json {
  const actions = [
    { key: 'generate', label: 'ساخت آزمون' },
    { key: 'add', label: 'ساخت سؤال‌های کم‌شده' },
    { key: 'grade', label: 'تصحیح پاسخ‌های تشریحی' },
    { key: 'regenerate', label: 'ساخت دوبارهٔ سؤال' },
  ]
  return {
    submit_label: 'ساخت آزمون',
    busy_label: 'در حال ساخت آزمون و بررسی سؤال‌ها…',
    feedback_reasons: [
      { key: 'wrong', label: 'جواب سؤالی نادرست است' },
      { key: 'easy', label: 'خیلی آسان بود' },
      { key: 'unclear', label: 'سؤال‌ها روشن نبود' },
    ],
    input: {
      placeholder: 'مثلاً: فتوسنتز، معادلهٔ درجهٔ دو یا واژه‌های انگلیسی',
      min_chars: 3,
      max_chars: maxChars(isGuest),
    },
    education: {
      kind: 'quiz',
      actions: isGuest ? actions.slice(0, 3) : actions,
      modes,
      default_mode: 'practice',
      subjects,
      levels,
      sources: [
        { key: 'topic', label: 'موضوع' },
        { key: 'text', label: 'متن' },
        ...(isGuest ? [] : [{ key: 'document', label: 'فایل' }]),
        { key: 'questions', label: 'سؤال‌های حل‌شده' },
      ],
      types,
      default_types: ['single_select', 'true_false'],
      difficulties,
      scoring_policies: scoringPolicies,
      languages,
      features: { document: !isGuest, figures: true, timer: true, ai_grading: true, mistakes: true },
      limits: {
        default_count: isGuest ? 5 : 10,
        max_questions: maxQuestions(isGuest),
        max_input_chars: maxChars(isGuest),
      },
      sign_in_for_more: isGuest,
      files: { types: ['pdf', 'docx', 'txt', 'md'], max_mb: 20, max_pages: 100 },
      exports: exportOptions.quiz,
    },
  }
}
