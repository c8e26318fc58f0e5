/*
 * Makes decks from a source and changes their cards, as runs with a price. `start` checks who may
 * do what and returns a plan for generating, adding or changing; the plan's `finish` does the slow
 * work and stores the outcome. Input is refused while the plan is being made, before a deck
 * exists. Since decks and cards may change while a model writes, each `finish` looks its deck or
 * card up again after waiting.
 */
import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, outdatedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { languageOfLine, languages } from '#backend/ai/hub/languages.ts'
import { keysOf, optionsOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { exportOptions } from '#backend/ai/learning/exports/export-options.ts'
import { generationPrice } from '#backend/ai/learning/generation-price.ts'
import type { Attempts } from '#backend/ai/learning/quizzes/attempts.ts'
import type { Questions } from '#backend/ai/learning/solver/questions.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { longestBack, longestFront } from './card-routes.ts'
import { type CardSource, cardsFromMistakes, cardsFromQuestions, cardsOnTopic } from './card-source.ts'
import { type Card, type CardDraft, ratings, states } from './cards.ts'
import { deckFilters } from './deck-filters.ts'
import { type Deck, type Decks, sources } from './decks.ts'
import { reviewKinds } from './reviews.ts'
import { type CardWishes, changeSide, difficulties, explainCard, splitCard, writeCards } from './written-cards.ts'

const regenerateModes = optionsOf({
  reversed: 'جابه‌جا کردن رو و پشت',
  shorter: 'پشت کوتاه‌تر',
  question: 'روی کارت به شکل پرسش',
})
const language = z.enum(['fa', 'en'])

/**
 * Nearly every field is optional because each action and source needs different ones; `sourceOf`
 * and the lookups deal with those that are missing.
 */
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

/**
 * Serves both the check in `sourceOf` and the limits sent to clients, so the two cannot drift
 * apart.
 */
const maxChars = (isGuest: boolean) => (isGuest ? 1500 : 20_000)
/**
 * Stands in when no count is asked for, both as the most cards to make and as the base of the
 * first price.
 */
const mostSuggested = 20

const stages = [
  { key: 'reading', label: 'در حال خواندن منبع', seconds: 1 },
  { key: 'writing', label: 'در حال نوشتن کارت‌ها', seconds: 2 },
]

const nothingToLearn = 'در این منبع چیزی برای یاد گرفتن پیدا نشد. متن درس یا موضوع آن را بنویسید.'
const nothingElse = 'در این منبع نکتهٔ تازه‌ای برای کارت‌ها پیدا نشد.'

interface Stores {
  decks: Decks
  questions: Questions
  attempts: Attempts
}

/** Makes flashcards and changes them. */
export function flashcardTool({ model, uploads }: Backend, { decks, questions, attempts }: Stores): AiTool {
  const resultOf = (action: string, deck: Deck): Json => {
    const json = decks.json(deck)
    return { output: deck.title, result: { action, deck: json, quality: json.quality } }
  }

  /** Refuses one that is missing. */
  const sourceOf = (request: CardInput, { owner, earlier }: ToolContext): CardSource => {
    const { source_type: source, text = '', topic = '', page_start: start = 1, page_end: end } = request
    const isSourceOnly = request.source_only
    switch (source) {
      case 'text':
        if (!text.trim()) refuse('text', 'متن جزوه یا درس را بچسبانید یا بنویسید.')
        // Only the trimmed length counts, though the text is passed on as it was typed.
        refuseLong('text', text.trim(), maxChars(!owner.customer))
        return { pages: [text], isSourceOnly }
      case 'topic':
        if (!topic.trim()) refuse('topic', 'موضوع فلش‌کارت‌ها را بنویسید.')
        // One wish for English among the three language fields is enough to skip the ready
        // exercises, which are Persian, and give the topic to the model.
        return cardsOnTopic(
          topic.trim(),
          ![request.language, request.front_language, request.back_language].includes('en'),
        )
      case 'document': {
        const { pageTexts, name } = uploads.readDocument(owner, request.document_id ?? '')
        // Pages outside the range become empty texts: of four pages, 2 to 3 gives an empty one,
        // the second, the third and an empty one. A start past the last page would leave nothing,
        // so it is refused.
        if (start > pageTexts.length) refuse('page_start', `این فایل ${pageTexts.length} صفحه دارد.`)
        // Pages keep their numbers.
        const pages = pageTexts.map((page, index) =>
          index + 1 >= start && index < (end ?? pageTexts.length) ? page : '',
        )
        // Only the last extension goes: "biology.v2.pdf" becomes "biology.v2".
        return { title: name.replace(/\.\w+$/, ''), pages, isSourceOnly }
      }
      case 'questions':
        // Without ids the list is empty, which ends later as a run that found nothing to learn.
        return cardsFromQuestions((request.question_ids ?? []).map((id) => questions.find(owner, id)))
      case 'mistakes':
        return cardsFromMistakes(attempts.find(owner, request.attempt_id ?? ''))
      case 'transcript':
        return { pages: [String(earlier(request.source_run ?? '').members.output ?? '')], isSourceOnly }
      default:
        // A request without a source type ends here, which is why `generate` can rely on
        // `source_type` after this call.
        throw new ClientFault('cards need their source')
    }
  }

  const make = async (source: CardSource, wishes: CardWishes, known: readonly Card[] = []) => {
    if (!source.ready) return writeCards(model, source, wishes, known)
    // Drafts whose front is already in the deck are dropped, so adding to a deck of exercises does
    // not repeat them. The fronts must be exactly equal.
    const fresh = source.ready().filter(({ front }) => !known.some((card) => card.front === front))
    // Sorting comes before cutting, so other difficulties only fill up the rest: with 3 hard and 4
    // medium drafts, a wish for 5 hard ones gives 3 hard and 2 medium.
    return { problem: null, title: undefined, drafts: byDifficulty(fresh, wishes.difficulty).slice(0, wishes.count) }
  }

  const generate = (request: CardInput, context: ToolContext): RunPlan => {
    const { owner } = context
    const source = sourceOf(request, context)
    const { page_start: start, page_end: end = start, count = mostSuggested, difficulty } = request
    const { language: ofBoth, front_language: frontLanguage, back_language: backLanguage } = request
    const details = {
      owner,
      title: request.topic?.trim() ?? 'دستهٔ تازه',
      source,
      sourceType: request.source_type!,
      pages: start && end ? { start, end } : undefined,
      status: 'generating',
    } as const
    // Set by `begin` and used by `undo` and `finish`, so `begin` has to run first.
    let deck: Deck
    return {
      stages,
      hasProgress: true,
      credits: generationPrice(count),
      // The deck is stored at once, with its run, so that its progress can be seen while the cards
      // are being written.
      begin: (run) => (deck = decks.add({ ...details, run })),
      undo: () => decks.remove(deck),
      async finish() {
        const made = await make(source, { count, difficulty, language: ofBoth, frontLanguage, backLanguage })
        decks.find(owner, deck.id)
        // Without a run, `decks.json` goes by the deck's own status. A finished deck must not keep
        // one, or it would depend on the run's work.
        deck.run = undefined
        const [first] = made.drafts
        if (!first) {
          // An empty result takes the deck away again, so no deck without cards is left behind.
          decks.remove(deck)
          return failedRun(made.problem ?? nothingToLearn)
        }
        const [front, back] = [languageOfLine(first.front), languageOfLine(first.back)]
        // The first card speaks for the whole deck: "cell" with a Persian meaning makes it
        // bilingual, while an exercise does not, even if its sides differ in language.
        const isBilingual = front !== back && first.type === 'basic'
        Object.assign(deck, {
          title: source.title ?? made.title,
          language: languageOfLine(made.drafts.map((draft) => draft.front + draft.back).join('')),
          ...(isBilingual && { frontLanguage: front, backLanguage: back }),
          status: 'ready',
        })
        decks.insert(deck, made.drafts)
        // The price is worked out again from the cards really made, which may be fewer than were
        // asked for.
        return { ...resultOf('generate', deck), credits: generationPrice(made.drafts.length) }
      },
    }
  }

  const add = (deck: Deck): RunPlan => ({
    stages: stages.slice(1),
    credits: 1,
    async finish() {
      const { frontLanguage, backLanguage } = deck
      // The deck's cards go along as the known ones, so that the new ones can differ from them.
      const { drafts } = await make(deck.source, { count: 5, frontLanguage, backLanguage }, deck.cards)
      decks.find(deck.owner, deck.id)
      if (drafts.length === 0) return failedRun(nothingElse)
      decks.insert(deck, drafts)
      return resultOf('add', deck)
    },
  })

  const change = (request: CardInput, { owner }: ToolContext): RunPlan => {
    const id = request.card_id ?? ''
    // Only checks that the card exists, so a wrong id is refused before the run starts; the card
    // itself is fetched again in `finish`.
    decks.findCard(owner, id)
    return {
      stages: [{ key: 'writing', label: 'در حال نوشتن کارت', seconds: 2 }],
      credits: 1,
      async finish() {
        const { deck, card } = decks.findCard(owner, id)
        // The texts are kept because an edit changes the same card object: comparing them after
        // the wait shows whether someone typed in between.
        const { front, back, explanation } = card
        const changed = await changedCard(request, card, deck)
        decks.findCard(owner, id)
        // What was typed meanwhile is worth more.
        if (card.front !== front || card.back !== back || card.explanation !== explanation) return outdatedRun()
        // A list comes only from splitting. Its parts replace the card and start as new ones, so
        // the old schedule goes with it; other changes keep the id and the schedule.
        if (!Array.isArray(changed)) {
          // Compares the card with what it would become, so a rewrite that gives the same text is
          // reported as unchanged and does not touch the deck.
          if (isDeepStrictEqual({ ...card, ...changed }, card)) return unchangedRun()
          // It is still the same card, and as well known as before.
          Object.assign(card, changed)
          decks.touch(deck)
        } else if (changed.length > 1) decks.insert(deck, changed, card)
        else return failedRun('پشت این کارت فقط یک نکته است و تقسیم نمی‌شود.')
        return resultOf(request.action, deck)
      },
    }
  }

  /** What is new on the card, or the cards that take its place. */
  async function changedCard(
    { action, mode }: CardInput,
    card: Card,
    { source }: Deck,
  ): Promise<Partial<CardDraft> | CardDraft[]> {
    const { id: _id, schedule: _schedule, isMissed: _isMissed, ...draft } = card
    const { front, back, explanation = back } = draft
    if (action === 'explain') {
      // A new explanation is added below the old one, so asking again makes it longer.
      return { explanation: [draft.explanation, await explainCard(model, card, source)].filter(Boolean).join('\n') }
    }
    // Each part is laid over the old draft and so keeps its topic, quote and difficulty unless the
    // part brings its own.
    if (action === 'split') return (await splitCard(model, card)).map((part) => ({ ...draft, ...part }))
    if (mode === 'reversed') return { front: back, back: front }
    if (mode === 'question') return { front: await changeSide(model, card, 'front') }
    const shorter = await changeSide(model, card, 'back')
    // An unshortened back is returned alone, so that the caller sees no change; an added
    // explanation would look like one. Otherwise the full old back becomes the explanation of a
    // card that had none, and no detail is lost.
    return shorter === back ? { back } : { back: shorter, explanation }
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
      // Guests may generate from anything but a document, and may add cards. The definition below
      // offers them the same, so both have to change together.
      const isForCustomers =
        ['regenerate', 'explain', 'split'].includes(request.action) || request.source_type === 'document'
      if (!context.owner.customer && isForCustomers) fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      if (request.action === 'generate') return generate(request, context)
      // What is left after generating and adding works on a single card.
      return request.action === 'add' ? add(decks.find(context.owner, request.deck_id ?? '')) : change(request, context)
    },
  })
}

/** Those of the wanted difficulty come first. */
const byDifficulty = (drafts: readonly CardDraft[], wanted?: string) =>
  [...drafts].sort((a, b) => Number(b.difficulty === wanted) - Number(a.difficulty === wanted))

function definitionOf(isGuest: boolean): Json {
  // The order matters: guests are offered the first two, which must be the ones that `start` lets
  // them use.
  const actions = optionsOf({
    generate: 'ساخت فلش‌کارت',
    add: 'افزودن کارت',
    regenerate: 'ساخت دوباره',
    split: 'تقسیم به چند کارت',
    explain: 'توضیح بیشتر',
  })
  return {
    submit_label: 'ساخت فلش‌کارت',
    busy_label: 'در حال ساخت فلش‌کارت…',
    feedback_reasons: optionsOf({
      wrong: 'کارتی نادرست است',
      long: 'کارت‌ها بلندند',
      missing: 'نکته‌های مهم جا افتاده است',
    }),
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
