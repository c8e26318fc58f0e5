/*
 * Plans the runs that make a quiz, add or replace questions, and grade written answers. `start`
 * checks who may do it and picks a plan; what a plan needs is looked up at once, so a bad request
 * is refused before the run starts. The slow part is in `finish`, where `ask` takes calculated
 * questions first and leaves the rest to the model. Quizzes and attempts are shared with the
 * routes and can change during that wait, so `finish` looks them up again before it reports a
 * result.
 */
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, freeOfCharge, outdatedRun } from '#backend/ai/hub/failed-run.ts'
import { languageOfLine, languages } from '#backend/ai/hub/languages.ts'
import { keysOf, optionsOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { exportOptions } from '#backend/ai/learning/exports/export-options.ts'
import { cardsFor } from '#backend/ai/learning/flashcards/deck-filters.ts'
import type { Decks } from '#backend/ai/learning/flashcards/decks.ts'
import { generationPrice } from '#backend/ai/learning/generation-price.ts'
import { levels, subjects } from '#backend/ai/learning/solver/options.ts'
import type { Questions } from '#backend/ai/learning/solver/questions.ts'
import { ClientFault, fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import type { Backend } from '#backend/parts.ts'
import { type Attempts, gradeWaiting } from './attempts.ts'
import { pickQuestions, withId } from './pick-questions.ts'
import { difficulties, type QuizQuestion, types } from './quiz-question.ts'
import { sourceOfCards, sourceOfMistakes, sourceOfQuestions, sourceOfTopic } from './quiz-source.ts'
import { modes, type Quiz, type QuizMode, type Quizzes, qualityJson, quizJson } from './quizzes.ts'
import { type QuizSource, type QuizWishes, writeQuestions } from './written-questions.ts'

const scoringPolicies = [
  { key: 'plain', label: 'بدون نمرهٔ منفی' },
  { key: 'negative', label: 'با نمرهٔ منفی', description: 'هر سه جواب نادرست تستی، یک جواب درست را از بین می‌برد' },
]

/**
 * One schema serves four actions, so everything but `action` is optional. What a certain action or
 * source needs is checked later, in `sourceOf` and in the plans.
 */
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

/**
 * This limit and the next are both enforced on requests and told to the page in `definitionOf`, so
 * the two stay the same.
 */
const maxChars = (isGuest: boolean) => (isGuest ? 1500 : 20_000)
const maxQuestions = (isGuest: boolean) => (isGuest ? 5 : 20)

const stages = [
  { key: 'reading', label: 'در حال خواندن منبع', seconds: 1 },
  { key: 'writing', label: 'در حال نوشتن سؤال‌ها', seconds: 2 },
]

const nothingToAsk = 'در این منبع چیزی برای پرسیدن پیدا نشد. متن درس یا موضوع آن را بنویسید.'
const nothingElse = 'در این منبع چیز دیگری برای پرسیدن پیدا نشد.'

interface Stores {
  quizzes: Quizzes
  attempts: Attempts
  questions: Questions
  decks: Decks
}

/** Makes quizzes, changes them, and grades written answers. */
export function quizTool({ model, uploads }: Backend, { quizzes, attempts, questions, decks }: Stores): AiTool {
  // Doesn't ask `quizJson` for the answers; those are read through the answer key.
  const resultOf = (action: string, quiz: Quiz): Json => ({
    output: quiz.title,
    result: { action, quiz: quizJson(quiz), quality: qualityJson(quiz) },
  })

  /** Refuses one that is missing. */
  const sourceOf = (request: QuizInput, { owner }: ToolContext): QuizSource => {
    // The empty defaults let a missing text or topic be refused just like one that is only spaces.
    const { source_type: source, text = '', topic = '', visuals } = request
    switch (source) {
      case 'topic':
        if (!topic.trim()) refuse('topic', 'موضوع آزمون را بنویسید.')
        return sourceOfTopic(topic.trim(), { language: request.language, hasFigures: visuals })
      case 'text':
        if (!text.trim()) refuse('text', 'متن را بچسبانید یا بنویسید.')
        // Measured without the spaces around it, so these don't use up the limit.
        refuseLong('text', text.trim(), maxChars(!owner.customer))
        return { pages: [text] }
      case 'document': {
        const { pageTexts, name } = uploads.readDocument(owner, request.document_id ?? '')
        // Only the last extension goes: "notes.v2.pdf" becomes "notes.v2".
        return { title: name.replace(/\.\w+$/, ''), pages: pageTexts }
      }
      case 'questions':
        return sourceOfQuestions((request.question_ids ?? []).map((id) => questions.find(owner, id)))
      case 'mistakes':
        return sourceOfMistakes(attempts.find(owner, request.attempt_id ?? ''))
      case 'deck': {
        const deck = decks.find(owner, request.deck_id ?? '')
        return sourceOfCards(deck.title, cardsFor(deck, { filter: request.deck_filter, topic: request.deck_topic }))
      }
      default:
        throw new ClientFault('a quiz needs its source')
    }
  }

  /** What can be calculated is, and costs nobody's time; the model writes the rest. */
  const ask = async (source: QuizSource, wishes: QuizWishes, known: readonly QuizQuestion[] = []) => {
    // `known` holds what the quiz already has, so that a calculated question doesn't repeat it.
    const ready = pickQuestions(source.ready?.() ?? [], wishes, known)
    // Of 5 wanted with 3 calculated, the model is asked for 2; with all 5 calculated it isn't
    // asked at all.
    const count = wishes.count - ready.length
    // A source with neither topic nor pages gives the model nothing to write from.
    const isWritten = count > 0 && (source.topic !== undefined || source.pages !== undefined)
    // The model is told of the calculated questions too, or it could ask the same things again.
    const written = isWritten
      ? await writeQuestions(model, source, { ...wishes, count }, [...known, ...ready])
      : undefined
    // Title, problem and the counts of dropped questions are there only if the model was asked, so
    // `generate` has a fallback for each.
    return { ...written, questions: [...ready, ...(written?.drafts ?? [])].map(withId) }
  }

  const generate = (request: QuizInput, context: ToolContext): RunPlan => {
    const { owner } = context
    // Throws if there is no `source_type`, which is why the `!` on it below holds.
    const source = sourceOf(request, context)
    // A larger wish is cut, not refused: 25 becomes 20 for a customer, and the usual 10 becomes 5
    // for a guest.
    const count = Math.min(request.count ?? 10, maxQuestions(!owner.customer))
    // What the quiz keeps for later. `change` reads the source, count, types and difficulty from
    // it again, and a duration is kept only for an exam.
    const details = {
      owner,
      title: request.topic?.trim() || 'آزمون تازه',
      source,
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
    } as const
    // Set by `begin`; `undo` and `finish` rely on that having run first.
    let quiz: Quiz
    return {
      stages,
      hasProgress: true,
      credits: generationPrice(count),
      // The quiz is stored before it has questions, with its run, so it can be found while it is
      // being written.
      begin: (run) => (quiz = quizzes.add({ ...details, run })),
      undo: () => quizzes.remove(quiz),
      async finish() {
        // The count that was cut above replaces the one in the request.
        const made = await ask(source, { ...request, count })
        // Called for its refusal alone: the quiz may have been deleted while the questions were
        // written, and must not be filled then.
        quizzes.find(owner, quiz.id)
        quiz.run = undefined
        // An empty quiz is of no use, so the stored one is taken away again, and the model's own
        // reason is told if it gave one.
        if (made.questions.length === 0) {
          quizzes.remove(quiz)
          return failedRun(made.problem ?? nothingToAsk)
        }
        const { questions: written, title = quiz.title, malformed = 0, duplicates = 0 } = made
        // The source's title wins over the model's, and the one given at the start is the last
        // resort. Without a chosen language, the first prompt decides; the check above guarantees
        // that there is one.
        Object.assign(quiz, {
          title: source.title ?? title,
          language: request.language ?? languageOfLine(written[0]!.prompt),
          quality: { requested: count, malformed, duplicates },
        })
        quizzes.write(quiz, written, 'نسخهٔ نخست')
        // Priced by what was written. The credits of the plan were for all that was asked, which a
        // short text may not yield.
        return { ...resultOf('generate', quiz), credits: generationPrice(written.length) }
      },
    }
  }

  /** Further questions from the same source; `replaced` makes room for one. */
  const change = (request: QuizInput, { owner }: ToolContext): RunPlan => {
    const { action, question_id: replaced } = request
    const quiz = quizzes.findReady(owner, request.quiz_id ?? '')
    // Checked before the run starts, so a wrong id doesn't wait for the model.
    if (action === 'regenerate' && !quiz.versions.content.some(({ id }) => id === replaced)) {
      fail('NOT_FOUND', 404, 'این سؤال در آزمون نیست.')
    }
    // The first stage, reading the source, is left out because the quiz already keeps its source.
    return {
      stages: stages.slice(1),
      credits: 1,
      async finish() {
        // Taken before the wait and compared after it. The new list is built from `known`, so
        // writing it over a newer version would bring back a question removed meanwhile.
        const base = quiz.versions.number
        const known = quiz.versions.content
        const old = known.find(({ id }) => id === replaced)
        // A replacement needs one question. Otherwise the gap is filled: a quiz made for 5 that
        // has 4 left asks for 1.
        const count = old ? 1 : quiz.count - known.length
        // A replacement keeps the type and difficulty of the old question; further questions
        // follow the wishes stored with the quiz.
        const wishes = old ? { types: [old.type], difficulty: old.difficulty } : {}
        // The order of the spreads matters: `count` and `wishes` have to come after the quiz's own
        // values to override them. `known` still includes the old question, so it counts as asked.
        const { questions: more } = await ask(quiz.source, { ...quiz, count, ...wishes }, known)
        quizzes.find(owner, quiz.id)
        if (quiz.versions.number !== base) return outdatedRun()
        if (more.length === 0) return failedRun(nothingElse)
        // The new question takes the place of the old one, so the order of the others stays;
        // further ones go to the end.
        const changed = old ? known.map((question) => (question === old ? more[0]! : question)) : [...known, ...more]
        quizzes.write(quiz, changed, old ? 'جایگزینی یک سؤال' : 'سؤال‌های بیشتر')
        return resultOf(action, quiz)
      },
    }
  }

  const grade = (request: QuizInput, { owner }: ToolContext): RunPlan => {
    const attempt = attempts.find(owner, request.attempt_id ?? '')
    // Refuses only an attempt that is still open; one whose time ran out can be graded like a
    // submitted one.
    if (attempt.status === 'in_progress') fail('ACTION_NOT_ALLOWED', 409, 'اول آزمون را ثبت کنید.')
    return {
      stages: [{ key: 'grading', label: 'در حال خواندن پاسخ‌های تشریحی', seconds: 2 }],
      credits: 2,
      async finish() {
        // How many answers could be judged, which may be fewer than were waiting. With none, the
        // credits below become 0 and the run is free.
        const count = (await gradeWaiting(attempt, model)).length
        // The attempt may have been deleted with its quiz during the grading.
        attempts.find(owner, attempt.id)
        return {
          output:
            count > 0 ? `${count} پاسخ تشریحی تصحیح شد.` : freeOfCharge('پاسخی نبود که بتوانیم با اطمینان تصحیح کنیم.'),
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
      // Stands before the plans, so a guest is told to sign in before a document or a quiz is
      // looked up.
      if (!context.owner.customer && isForCustomers) fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      if (request.action === 'generate') return generate(request, context)
      return request.action === 'grade' ? grade(request, context) : change(request, context)
    },
  })
}

function definitionOf(isGuest: boolean): Json {
  // The order matters: guests get the first three, so `regenerate`, which `start` refuses them,
  // has to stay last.
  const actions = optionsOf({
    generate: 'ساخت آزمون',
    add: 'ساخت سؤال‌های کم‌شده',
    grade: 'تصحیح پاسخ‌های تشریحی',
    regenerate: 'ساخت دوبارهٔ سؤال',
  })
  return {
    submit_label: 'ساخت آزمون',
    busy_label: 'در حال ساخت آزمون و بررسی سؤال‌ها…',
    feedback_reasons: optionsOf({ wrong: 'جواب سؤالی نادرست است', easy: 'خیلی آسان بود', unclear: 'سؤال‌ها روشن نبود' }),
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
