/*
 * Keeps the questions of each owner and turns them into the JSON that is sent out. A new question
 * gets its options split off and its defaults filled in by add; shownIn wraps a solution with the
 * state of how much of it may be seen. That state is read afresh whenever json runs, so raising
 * hintsShown or setting isAnswerShown is enough to reveal more. Status and similar questions are
 * worked out at that moment too, not stored.
 */
import { languageOf } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { shortText } from '#backend/ai/hub/short-text.ts'
import type { WorkCheck } from '#backend/ai/learning/mathematics/check-work.ts'
import { type Option, splitOptions } from '#backend/ai/learning/mathematics/options.ts'
import { solveText } from '#backend/ai/learning/mathematics/solve.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import { modes, subjects, verificationStatuses } from './options.ts'
import type { Solution } from './solution.ts'

export interface Question {
  id: string
  owner: Owner
  source: 'text' | 'image'
  /** Where it stands among the others of its photo. */
  number?: number
  /** As it was written or read, with its options. */
  written: string
  /** Without its options. */
  text: string
  options: Option[]
  subject?: string
  level?: string
  createdAt: string
  /** All that a photo or a list held, this one too. */
  page: readonly Question[]
  imageIssues: string[]
  /** The question that this one resembles. */
  origin?: string
  solution?: ShownSolution
  /** The last one that worked on it. */
  run?: Run
  /** Also without a run. */
  isSolving?: boolean
}

/** As much of a solution as the student has asked for. */
interface ShownSolution extends Solution {
  mode: string
  hintsShown: number
  isAnswerShown: boolean
  workCheck?: WorkCheck
}

/**
 * Makes a new object, so the counters never land on the solution passed in. In the mode "hints"
 * the answer starts out hidden; in the others it shows at once.
 */
export const shownIn = (mode: string, solution: Solution): ShownSolution => ({
  ...solution,
  mode,
  hintsShown: 0,
  isAnswerShown: mode !== 'hints',
})

/** What a question says, for a new one and for one that was corrected. */
export function wordingOf(written: string): Pick<Question, 'written' | 'text' | 'options'> {
  const { question, options } = splitOptions(written)
  return { written, text: question, options }
}

type QuestionDetails = Pick<Question, 'owner' | 'text'> & Partial<Question>

/** The questions that students have sent. */
export class Questions {
  readonly #all = new OwnedThings<Question>('این سؤال پیدا نشد؛ شاید حذف شده باشد.')

  constructor(private readonly clock: Clock) {}

  /**
   * The details come last and so replace defaults such as source and page. The text is taken out
   * of them first, or it would overwrite the one that wordingOf has freed of its options.
   */
  add({ text, ...details }: QuestionDetails): Question {
    return this.#all.add({
      id: newId('qst'),
      source: 'text',
      ...wordingOf(text),
      createdAt: this.clock.iso(),
      page: [],
      imageIssues: [],
      ...details,
    })
  }

  of(owner: Owner): Question[] {
    return this.#all.of(owner)
  }

  find(owner: Owner, id: string): Question {
    return this.#all.find(owner, id)
  }

  remove(question: Question): void {
    this.#all.remove(question)
  }

  json(question: Question): Json {
    const { id, source, number = null, options, solution, origin = null, createdAt, imageIssues } = question
    // A page goes on listing questions that were removed since, so each is looked up again; the
    // question itself is left out too.
    const page = question.page.filter((other) => other !== question && this.#all.get(other.owner, other.id))
    // The link is kept only on the newer question, as its origin; the way back is found by going
    // through all that the owner has.
    const similar = this.of(question.owner).filter((other) => other.origin === id)
    return {
      id,
      ...statusOf(question),
      source_type: source,
      number,
      subject: question.subject ?? null,
      subject_label: labelOf(subjects, question.subject ?? solution?.subject),
      type: null,
      type_label: solution?.kind ?? null,
      language: languageOf(question.written),
      prompt: promptOf(question),
      source_text: question.written,
      excerpt: shortText(promptOf(question), 140),
      origin_id: origin,
      created_at: createdAt,
      options,
      visual: null,
      missing: null,
      image_issues: imageIssues.map((message) => ({ message })),
      solution: solution ? solutionJson(solution) : null,
      verification: verificationJson(question),
      page: page.map((other) => ({
        id: other.id,
        number: other.number ?? null,
        excerpt: shortText(promptOf(other), 140),
        source_text: other.written,
        status: statusOf(other).status,
      })),
      similar: similar.map((other) => ({
        id: other.id,
        ...statusOf(other),
        excerpt: shortText(promptOf(other), 140),
        prompt: promptOf(other),
      })),
    }
  }
}

/**
 * The keys are the statuses that statusOf can give, so a new status needs its label here.
 */
const statusLabels = { detected: 'حل نشده', solving: 'در حال حل', solved: 'حل شده', unverified: 'بررسی نشده' }

function statusOf({ run, isSolving, solution, source, page }: Question): {
  status: string
  status_label: string
} {
  // An answer that was not checked still counts as solved; only "unverified" casts doubt on it.
  const isSure = solution && solution.verification.status !== 'unverified'
  // Questions from a photo or a list may stand unsolved until somebody picks them. A single typed
  // one is not waiting, and without a solution ends up as "unverified".
  const isWaiting = !solution && (source === 'image' || page.length > 0)
  // The order matters: work under way comes before an existing solution, so a question that is
  // being solved again shows "solving" and not "solved".
  const status = run?.work || isSolving ? 'solving' : isSure ? 'solved' : isWaiting ? 'detected' : 'unverified'
  return { status, status_label: statusLabels[status] }
}

/** Formulas alone are typeset, also before they are solved; what was written with words stays as it is. */
export const promptOf = ({ text }: Question): string =>
  /\p{Script=Arabic}{2}/u.test(text) ? text : (solveText(text)?.formula ?? text)

/**
 * Holds back whatever the student has not asked for, so a hidden answer is missing from the
 * response itself and not just from the screen.
 */
function solutionJson(solution: ShownSolution): Json {
  const { mode, steps, hintsShown, isAnswerShown, workCheck } = solution
  // Steps without a hint drop out: three steps of which the second has none give a hints_total of
  // 2, and with hintsShown at 1 only the first is sent.
  const hints = mode === 'hints' ? steps.flatMap(({ hint }) => hint ?? []) : []
  // In the mode "answer" the answer is shown, yet steps and common mistakes stay empty. In the
  // mode "hints" they appear together with the answer.
  const isWhole = isAnswerShown && mode !== 'answer'
  return {
    mode,
    mode_label: labelOf(modes, mode),
    answer_hidden: !isAnswerShown,
    final_answer: isAnswerShown ? solution.answer : null,
    answer_key: (isAnswerShown && solution.option) || null,
    steps: isWhole ? steps.map(({ title, text }) => ({ title, text })) : [],
    concept: (mode !== 'answer' && solution.concept) || null,
    hints: hints.slice(0, hintsShown),
    hints_total: hints.length,
    common_mistakes: isWhole ? solution.mistakes : [],
    check_work: workCheck ? workCheckJson(workCheck) : null,
  }
}

function verificationJson({ solution }: Question): Json {
  // A question without a solution is reported as not checked, with no method and no notes.
  const { status, method, result, notes } = solution?.verification ?? { status: 'not_checked', notes: [] }
  return {
    status,
    label: labelOf(verificationStatuses, status) ?? '',
    methods: method ? [method] : [],
    note: [solution?.isAnswerShown && result, ...notes].filter(Boolean).join(' ') || null,
  }
}

const verdictLabels = {
  correct: 'درست است',
  partially_correct: 'بخشی از آن درست است',
  incomplete: 'هنوز کامل نیست',
  incorrect: 'درست نیست',
}

/**
 * Fields that the check left out are sent as null, since undefined ones would vanish from the
 * JSON. Only the verdict "correct" makes final_answer_correct true; "partially_correct" does not.
 */
const workCheckJson = (check: WorkCheck): Json => ({
  verdict: check.verdict,
  verdict_label: verdictLabels[check.verdict],
  first_error_step: check.firstErrorStep ?? null,
  error: check.error ?? null,
  explanation: check.explanation ?? null,
  correct_next_step: check.correctNextStep ?? null,
  strengths: check.strengths,
  final_answer_correct: check.verdict === 'correct',
})
