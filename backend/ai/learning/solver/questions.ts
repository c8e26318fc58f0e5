import { labelOf } from '#backend/ai/hub/options.ts'
import { fittingOption, type Option, splitOptions } from '#backend/ai/learning/mathematics/options.ts'
import { beyond } from '#backend/ai/learning/mathematics/read-formula.ts'
import { readQuestion } from '#backend/ai/learning/mathematics/read-question.ts'
import { solveProblem } from '#backend/ai/learning/mathematics/solve.ts'
import { solveText } from '#backend/ai/learning/mathematics/solve-text.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import type { WorkCheck } from '#backend/ai/learning/mathematics/work-verdicts.ts'
import { shortText } from '#backend/ai/learning/texts/short-text.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import { modes, subjects, verificationStatuses } from './options.ts'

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
  createdAt: string
  /** All that a photo or a list held, this one too. */
  page: readonly Question[]
  imageIssues: string[]
  /** The question that this one resembles. */
  origin?: string
  solution?: Solution
  /** The last one that worked on it. */
  run?: Run
  /** Also without a run. */
  isSolving?: boolean
}

interface Solution {
  mode: string
  solved: Solved
  /** Where the text could be read in another way. */
  notes: string[]
  hintsShown: number
  isAnswerShown: boolean
  workCheck?: WorkCheck
}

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
    const kind = solution?.solved.kind
    const page = question.page.filter((other) => other !== question && this.#all.get(other.owner, other.id))
    const similar = this.of(question.owner).filter((other) => other.origin === id)
    return {
      id,
      ...statusOf(question),
      source_type: source,
      number,
      subject: question.subject ?? null,
      subject_label: labelOf(subjects, question.subject ?? subjectOf(kind)) ?? 'ریاضی',
      type: kind ?? null,
      type_label: solution?.solved.label ?? (kind ? typeLabels[kind] : null),
      language: 'fa',
      prompt: promptOf(question),
      source_text: question.written,
      excerpt: shortText(promptOf(question), 140),
      origin_id: origin,
      created_at: createdAt,
      options,
      visual: null,
      missing: null,
      image_issues: imageIssues.map((message) => ({ message })),
      solution: solution ? solutionJson(question, solution) : null,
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

/** Solves it anew, or says why it can't be solved. */
export function solveQuestion(question: Question, mode: string): string | undefined {
  const problem = readQuestion(question.text)
  if ('unclear' in problem) return problem.unclear
  const solved = solveProblem(problem)
  if (!solved) return beyond
  question.solution = { mode, solved, notes: problem.notes, hintsShown: 0, isAnswerShown: mode !== 'hints' }
  return undefined
}

const typeLabels = { calculation: 'محاسبه', linear: 'معادلهٔ درجهٔ یک', quadratic: 'معادلهٔ درجهٔ دو', topic: 'ریاضی' }

const subjectOf = (kind: Solved['kind'] | undefined) =>
  kind === 'calculation' ? 'arithmetic' : kind === 'topic' ? undefined : kind && 'algebra'

const statusLabels = { detected: 'حل نشده', solving: 'در حال حل', solved: 'حل شده', unverified: 'بررسی نشده' }

function statusOf({ run, isSolving, solution, source, page, options }: Question): {
  status: string
  status_label: string
} {
  const isSure = solution && (options.length === 0 || fittingOption(options, solution.solved))
  const isWaiting = !solution && (source === 'image' || page.length > 0)
  const status = run?.work || isSolving ? 'solving' : isSure ? 'solved' : isWaiting ? 'detected' : 'unverified'
  return { status, status_label: statusLabels[status] }
}

/** Formulas alone are typeset, also before they are solved; what was written with words stays as it is. */
const promptOf = ({ text, solution }: Question): string =>
  /\p{Script=Arabic}{2}/u.test(text) ? text : ((solution?.solved ?? solveText(text))?.formula ?? text)

function solutionJson({ options }: Question, solution: Solution): Json {
  const { mode, solved, hintsShown, isAnswerShown, workCheck } = solution
  const hints = mode === 'hints' ? solved.steps.map(({ hint }) => hint) : []
  const isWhole = isAnswerShown && mode !== 'answer'
  return {
    mode,
    mode_label: labelOf(modes, mode),
    answer_hidden: !isAnswerShown,
    final_answer: isAnswerShown ? solved.answer : null,
    answer_key: isAnswerShown ? (fittingOption(options, solved)?.key ?? null) : null,
    steps: isWhole ? solved.steps.map(({ title, text }) => ({ title, text })) : [],
    concept: (mode !== 'answer' && solved.concept) || null,
    hints: hints.slice(0, hintsShown),
    hints_total: hints.length,
    common_mistakes: isWhole ? solved.mistakes : [],
    check_work: workCheck ? workCheckJson(workCheck) : null,
  }
}

function verificationJson({ solution, options }: Question): Json {
  if (!solution) return { status: 'not_checked', label: '', methods: [], note: null }
  const { solved, notes } = solution
  const isUnsure = options.length > 0 && !fittingOption(options, solved)
  const status = isUnsure ? 'unverified' : 'verified'
  const result = isUnsure ? 'هیچ‌یک از گزینه‌ها با این جواب نمی‌خواند؛ صورت سؤال را دوباره ببینید.' : solved.check
  const isTold = solution.isAnswerShown || isUnsure
  return {
    status,
    label: labelOf(verificationStatuses, status),
    methods: [solved.method],
    note: [isTold && result, ...notes].filter(Boolean).join(' ') || null,
  }
}

const verdictLabels = {
  correct: 'درست است',
  partially_correct: 'بخشی از آن درست است',
  incomplete: 'هنوز کامل نیست',
  incorrect: 'درست نیست',
}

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
