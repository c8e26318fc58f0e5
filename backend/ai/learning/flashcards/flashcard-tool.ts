import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import { exportOptions } from '#backend/ai/learning/exports/export-options.ts'
import { generationPrice } from '#backend/ai/learning/generation-price.ts'
import type { Attempts } from '#backend/ai/learning/quizzes/attempts.ts'
import type { Questions } from '#backend/ai/learning/solver/questions.ts'
import { unknownTopic } from '#backend/ai/learning/texts/lessons.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import { persianDigits } from '#backend/core/digits.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import {
  type CardMaterial,
  cardsFromMistakes,
  cardsFromQuestions,
  cardsFromText,
  cardsFromTopic,
} from './card-material.ts'
import { longestBack, longestFront } from './card-routes.ts'
import { type CardDraft, ratings, states } from './cards.ts'
import { changedCard, explanationFor, regenerateModes, splitCard, unchangeable } from './change-card.ts'
import { type Deck, type Decks, sources } from './decks.ts'
import { deckFilters } from './questions-from-cards.ts'
import { reviewKinds } from './reviews.ts'

const languages = [
  { key: 'fa', label: 'فارسی' },
  { key: 'en', label: 'انگلیسی' },
]
const difficulties = [
  { key: 'easy', label: 'آسان' },
  { key: 'medium', label: 'متوسط' },
  { key: 'hard', label: 'سخت' },
]
const language = z.enum(['fa', 'en'])

const input = {
  action: z.enum(['generate', 'regenerate', 'explain', 'split', 'add']),
  source_type: z.enum(['text', 'document', 'topic', 'questions', 'mistakes', 'transcript']).optional(),
  text: z.string().optional(),
  topic: z.string().max(1200).optional(),
  document_id: z.string().optional(),
  page_start: z.int().min(1).optional(),
  page_end: z.int().min(1).optional(),
  question_ids: z.array(z.string()).min(1).optional(),
  attempt_id: z.string().optional(),
  source_run: z.string().optional(),
  suggested: z.literal(true).optional(),
  count: z.int().min(1).max(50).optional(),
  language: language.optional(),
  front_language: language.optional(),
  back_language: language.optional(),
  difficulty: z.enum(['easy', 'medium', 'hard']).optional(),
  source_only: z.boolean().optional(),
  deck_id: z.string().optional(),
  card_id: z.string().optional(),
  mode: keysOf(regenerateModes).optional(),
}

type CardInput = z.output<z.ZodObject<typeof input>>

const maxChars = (isGuest: boolean) => (isGuest ? 1500 : 20_000)
const mostSuggested = 20

const stages = [
  { key: 'reading', label: 'در حال خواندن منبع', seconds: 1 },
  { key: 'writing', label: 'در حال نوشتن کارت‌ها', seconds: 2 },
  { key: 'verifying', label: 'در حال مقایسه با منبع', seconds: 1 },
]

const tooLittle =
  'در این منبع نکته‌ای پیدا نشد که بتوان از آن کارت ساخت و اعتباری کم نشد. تعریف‌ها را مانند «واژه: معنی» بنویسید یا متن بلندتری بدهید.'
const tooFew = (made: number) =>
  `از این متن فقط ${persianDigits(made)} کارت بی‌ابهام درمی‌آید؛ اعتباری کم نشد. تعداد کارت را ${persianDigits(made)} بگذارید یا تعریف‌ها را مانند «واژه: معنی» بنویسید.`
const otherLanguage =
  'کارت‌ها به زبان منبع ساخته می‌شوند و ترجمه‌شان نمی‌کنیم؛ اعتباری کم نشد. زبان دیگر را انتخاب کنید یا متنی به همین زبان بدهید.'
const oneLanguage =
  'این منبع فقط یک زبان دارد و ترجمه‌اش نمی‌کنیم؛ اعتباری کم نشد. برای کارت دوزبانه واژه‌ها را مانند «borrow = قرض گرفتن» بنویسید یا موضوع «واژه‌های انگلیسی» را انتخاب کنید.'

interface Stores {
  decks: Decks
  questions: Questions
  attempts: Attempts
}

/** Makes flashcards and changes them. */
export function flashcardTool({ uploads }: Backend, { decks, questions, attempts }: Stores): AiTool {
  const resultOf = (action: string, deck: Deck): Json => {
    const json = decks.json(deck)
    return { output: deck.title, result: { action, deck: json, quality: json.quality } }
  }

  /** Looks the source up at once, so that a missing one is refused, and reads it later. */
  const openSource = (request: CardInput, { owner, earlier }: ToolContext): (() => CardMaterial | undefined) => {
    const { source_type: source, text = '', topic = '', page_start: start = 1, page_end: end } = request
    switch (source) {
      case 'text':
        if (!text.trim()) refuse('text', 'متن جزوه یا درس را بچسبانید یا بنویسید.')
        if ([...text.trim()].length > maxChars(!owner.customer)) refuse('text', 'متن از حد مجاز بلندتر است.')
        return () => cardsFromText([text])
      case 'topic':
        if (!topic.trim()) refuse('topic', 'موضوع فلش‌کارت‌ها را بنویسید.')
        return () => cardsFromTopic(topic)
      case 'document': {
        const { pageTexts, name } = uploads.readDocument(owner, request.document_id ?? '')
        if (start > pageTexts.length) refuse('page_start', `این فایل ${pageTexts.length} صفحه دارد.`)
        // Pages keep their numbers.
        const pages = pageTexts.map((page, index) =>
          index + 1 >= start && index < (end ?? pageTexts.length) ? page : '',
        )
        return () => cardsFromText(pages, name.replace(/\.\w+$/, ''))
      }
      case 'questions': {
        const solved = (request.question_ids ?? []).map((id) => questions.find(owner, id))
        return () => cardsFromQuestions(solved)
      }
      case 'mistakes': {
        const attempt = attempts.find(owner, request.attempt_id ?? '')
        return () => cardsFromMistakes(attempt)
      }
      case 'transcript': {
        const output = String(earlier(request.source_run ?? '').members.output ?? '')
        return () => cardsFromText([output])
      }
      default:
        throw new ClientFault('cards need their source')
    }
  }

  const generate = (request: CardInput, context: ToolContext): RunPlan => {
    const read = openSource(request, context)
    const isOwnText = request.source_type === 'text' || request.source_type === 'document'
    const { page_start: start, page_end: end = start, front_language: front, back_language: back } = request
    const deck = decks.add({
      owner: context.owner,
      title: request.topic?.trim() ?? 'دستهٔ تازه',
      sourceType: request.source_type!,
      pages: start && end ? { start, end } : undefined,
      status: 'generating',
    })
    return {
      stages,
      hasProgress: true,
      credits: generationPrice(request.count ?? mostSuggested),
      begin: (run) => (deck.run = run),
      finish() {
        const material = read()
        deck.run = undefined
        const isBilingual = front !== undefined && back !== undefined && front !== back
        const problem = !material
          ? unknownTopic(request.topic)
          : material.drafts.length === 0
            ? tooLittle
            : !material.frontLanguage &&
              ((isBilingual && oneLanguage) ||
                ((request.language ?? material.language) !== material.language && otherLanguage))
        if (!material || problem) {
          decks.remove(deck)
          return failedRun(problem || unknownTopic(request.topic))
        }
        const { drafts, ...details } = material
        // A short list gives what it has; of a whole text, two cards are none.
        const few = Math.min(request.count ?? mostSuggested, details.sentences.length) / 2
        if (isOwnText && drafts.length < few) {
          decks.remove(deck)
          return failedRun(tooFew(drafts.length))
        }
        const wanted = byDifficulty(drafts, request.difficulty).map((draft) =>
          isBilingual && front === material.backLanguage ? { ...draft, front: draft.back, back: draft.front } : draft,
        )
        const count = request.count ?? Math.min(drafts.length, mostSuggested)
        Object.assign(deck, details, { drafts: wanted.slice(count), status: 'ready' })
        if (isBilingual) Object.assign(deck, { frontLanguage: front, backLanguage: back })
        const made = wanted.slice(0, count)
        decks.insert(deck, made)
        return { ...resultOf('generate', deck), credits: generationPrice(made.length) }
      },
    }
  }

  const add = (deck: Deck): RunPlan => ({
    stages: stages.slice(1),
    credits: 1,
    finish() {
      const more = deck.drafts.slice(0, 5)
      if (more.length === 0) return failedRun('از منبع این دسته نمی‌شود کارت تازهٔ دیگری ساخت؛ اعتباری کم نشد.')
      deck.drafts = deck.drafts.slice(more.length)
      decks.insert(deck, more)
      return resultOf('add', deck)
    },
  })

  const change = ({ action, card_id: id = '', mode = 'shorter' }: CardInput, { owner }: ToolContext): RunPlan => {
    decks.findCard(owner, id)
    return {
      stages: stages.slice(1, 2),
      credits: 1,
      finish() {
        const { deck, card } = decks.findCard(owner, id)
        if (action === 'explain') {
          const explanation = explanationFor(card, deck.sentences)
          if (!explanation) return failedRun('در منبع این کارت توضیح بیشتری نیست؛ اعتباری کم نشد.')
          card.explanation = explanation
          return resultOf(action, deck)
        }
        if (action === 'split') {
          const parts = splitCard(card)
          if (parts.length === 0) return failedRun('پشت این کارت فقط یک نکته است و تقسیم نمی‌شود؛ اعتباری کم نشد.')
          decks.insert(deck, parts, card)
          return resultOf(action, deck)
        }
        const changed = changedCard(card, mode)
        if (!changed) return failedRun(unchangeable[mode]!)
        // It is still the same card, and as well known as before.
        Object.assign(card, changed)
        decks.touch(deck)
        return resultOf(action, deck)
      },
    }
  }

  return aiTool({
    slug: 'flashcard_generator',
    name: 'فلش‌کارت‌ساز',
    description: 'از جزوهٔ شما فلش‌کارت می‌سازد و مرورها را به‌موقع یادآوری می‌کند.',
    summary: 'فلش‌کارت از جزوه، با مرور به‌موقع',
    icon: 'cards',
    resultKind: 'flashcards',
    guestRuns: 3,
    price: 'هر دسته 1 تا 4 اعتبار به تعداد کارت‌هایش، تغییر یا افزودن کارت 1 اعتبار',
    definition: definitionOf,
    input,
    start(request, context) {
      const isForCustomers =
        ['regenerate', 'explain', 'split'].includes(request.action) || request.source_type === 'document'
      if (!context.owner.customer && isForCustomers) fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      if (request.action === 'generate') return generate(request, context)
      return request.action === 'add' ? add(decks.find(context.owner, request.deck_id ?? '')) : change(request, context)
    },
  })
}

/** Those of the wanted difficulty come first. */
const byDifficulty = (drafts: readonly CardDraft[], wanted?: string) =>
  [...drafts].sort((a, b) => Number(b.difficulty === wanted) - Number(a.difficulty === wanted))

function definitionOf(isGuest: boolean): Json {
  const actions = [
    { key: 'generate', label: 'ساخت فلش‌کارت' },
    { key: 'add', label: 'افزودن کارت' },
    { key: 'regenerate', label: 'ساخت دوباره' },
    { key: 'split', label: 'تقسیم به چند کارت' },
    { key: 'explain', label: 'توضیح بیشتر' },
  ]
  return {
    submit_label: 'ساخت فلش‌کارت',
    busy_label: 'در حال ساخت فلش‌کارت…',
    feedback_reasons: [
      { key: 'wrong', label: 'کارتی نادرست است' },
      { key: 'long', label: 'کارت‌ها بلندند' },
      { key: 'missing', label: 'نکته‌های مهم جا افتاده است' },
    ],
    input: {
      placeholder: 'متن جزوه یا درس؛ هر تعریف در یک خط، مانند «یاخته: کوچک‌ترین واحد زنده»',
      max_chars: maxChars(isGuest),
    },
    flashcards: {
      actions: isGuest ? actions.slice(0, 2) : actions,
      sources: isGuest ? sources.filter(({ key }) => key !== 'document') : sources,
      languages,
      difficulties,
      card_counts: isGuest ? [5, 10] : [5, 10, 20, 30],
      regenerate_modes: regenerateModes,
      ratings,
      states,
      review_kinds: reviewKinds,
      quiz_deck_filters: deckFilters,
      files: { types: ['pdf', 'docx', 'txt', 'md'], max_mb: 20, max_pages: 100 },
      defaults: { count: 10, source_only: true },
      features: {
        review_scheduler: !isGuest,
        progress: !isGuest,
        quiz_integration: true,
        tts: true,
        explanation: true,
        document: !isGuest,
        suggested_count: true,
        bilingual: true,
        page_range: !isGuest,
      },
      limits: { max_input_chars: maxChars(isGuest), max_front_chars: longestFront, max_back_chars: longestBack },
      paths: { tts_tool: 'text_to_speech' },
      sign_in_for_more: isGuest,
      exports: exportOptions.deck,
    },
  }
}
