import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import { checkWork } from '#backend/ai/learning/mathematics/check-work.ts'
import { readProblem } from '#backend/ai/learning/mathematics/read-question.ts'
import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import * as options from './options.ts'
import type { Photos } from './photos/photos.ts'
import { type Question, type Questions, solveQuestion, wordingOf } from './questions.ts'
import { typedQuestions } from './typed-questions.ts'

const input = {
  action: z.enum(['solve', 'similar', 'check_work']),
  text: z.string().optional(),
  attachment_ids: z.array(z.string()).min(1).max(4).optional(),
  question_id: z.string().optional(),
  student_work: z.string().max(4000).optional(),
  mode: keysOf(options.modes).optional(),
  subject: keysOf(options.subjects).optional(),
  level: keysOf(options.levels).optional(),
  /** Go on with a photo that was refused. */
  insist: z.literal(true).optional(),
}

type SolverInput = z.output<z.ZodObject<typeof input>>

const maxChars = (isGuest: boolean) => (isGuest ? 300 : 2000)

const stage = (key: string, label: string, seconds = 1) => ({ key, label, seconds })
const reading = stage('reading', 'در حال خواندن سؤال')
const solving = stage('solving', 'در حال حل سؤال')
const verifying = stage('verifying', 'در حال بررسی جواب')

/** Nothing is charged for what wasn't solved. */
const unsolved = (reason: string) => `${reason} اعتباری کم نشد.`

/** Solves what can be calculated, shows the way there, and finds mistakes in a student's own work. */
export function solverTool(questions: Questions, photos: Photos): AiTool {
  const resultOf = (action: string, question: Question): Json => ({
    output: question.solution?.isAnswerShown ? question.solution.solved.answer : '',
    result: { action, question: questions.json(question) },
  })
  /** Nothing is charged for what brought nothing. */
  const withoutResult = (action: string, output: string, question?: Question) => ({
    output,
    credits: 0,
    result: { action, ...(question && { question: questions.json(question) }) },
  })

  const toChoose = (texts: readonly string[], details: Pick<Question, 'owner'> & Partial<Question>) => {
    const found = texts.map((text, index) => questions.add({ ...details, text, number: index + 1 }))
    for (const question of found) question.page = found
    return resultOf('choose', found[0]!)
  }

  const checkLength = (text: string, { owner }: ToolContext) => {
    if (!text.trim()) refuse('text', 'متن سؤال را بنویسید.')
    if ([...text.trim()].length > maxChars(!owner.customer)) refuse('text', 'متن سؤال از حد مجاز بلندتر است.')
  }

  const solveText = ({ text = '', mode = 'steps', subject }: SolverInput, context: ToolContext): RunPlan => {
    const { owner } = context
    checkLength(text, context)
    return {
      stages: [solving, verifying],
      credits: 2,
      finish() {
        const question = questions.add({ owner, text: text.trim(), subject })
        const problem = solveQuestion(question, mode)
        if (!problem) return resultOf('solve', question)
        questions.remove(question)
        const found = typedQuestions(text)
        if (found.length > 0) return { ...toChoose(found, { owner, subject }), credits: 0 }
        return withoutResult('incomplete', unsolved(problem))
      },
    }
  }

  /** What was read from a photo comes with the text that the student has agreed to. */
  const solveKnown = (question: Question, mode: string, text?: string): RunPlan => ({
    stages: [solving, verifying],
    credits: 2,
    begin: (run) => (question.run = run),
    finish() {
      if (text !== undefined) Object.assign(question, wordingOf(text.trim()), { imageIssues: [], solution: undefined })
      const problem = solveQuestion(question, mode)
      question.run = undefined
      return problem ? withoutResult('incomplete', unsolved(problem), question) : resultOf('solve', question)
    },
  })

  /** Reads only: a digit that was read wrongly would make a wrong answer look checked. */
  const readPhotos = (request: SolverInput, { owner }: ToolContext): RunPlan => {
    const files = photos.take(owner, request.attachment_ids!, request.insist)
    return {
      stages: [reading],
      credits: 0,
      async finish() {
        const page = await photos.read(files)
        if ('problem' in page) return withoutResult('needs_better_image', page.problem)
        const { subject } = request
        return toChoose(page.questions, { owner, subject, source: 'image', imageIssues: page.issues })
      },
    }
  }

  const makeSimilar = (question: Question, mode: string): RunPlan => ({
    stages: [stage('writing', 'در حال ساخت سؤال مشابه'), verifying],
    credits: 1,
    finish() {
      const solved = similarProblem(question.text)
      if (!solved) return withoutResult('failed', 'سؤال مشابهی پیدا نشد که جواب ساده‌ای داشته باشد؛ اعتباری کم نشد.')
      const text = {
        calculation: `حاصل ${solved.formula} را به دست آورید.`,
        linear: `معادلهٔ ${solved.formula} را حل کنید.`,
        quadratic: `معادلهٔ ${solved.formula} را حل کنید.`,
        topic: solved.formula,
      }[solved.kind]
      const similar = questions.add({ owner: question.owner, text, origin: question.id, subject: question.subject })
      solveQuestion(similar, mode)
      return resultOf('similar', similar)
    },
  })

  const check = (question: Question, request: SolverInput, { owner }: ToolContext): RunPlan => {
    const { student_work: typed = '', attachment_ids: ids } = request
    if (!typed.trim() && !ids) refuse('student_work', 'راه‌حل خودتان را بنویسید یا از آن عکس بگیرید.')
    const files = ids && photos.take(owner, ids, request.insist)
    return {
      stages: [stage('checking', 'در حال خواندن راه‌حل شما', 2)],
      credits: 2,
      async finish() {
        if (files) {
          const page = await photos.read(files)
          if ('problem' in page) return withoutResult('needs_better_image', page.problem)
          const { credits, output, result } = withoutResult('read_work', '', question)
          return { credits, output, result: { ...result, student_work: [typed, ...page.lines].join('\n').trim() } }
        }
        const problem = question.solution ? undefined : solveQuestion(question, request.mode ?? 'steps')
        if (problem) return withoutResult('incomplete', unsolved(problem))
        const solution = question.solution!
        const workCheck = checkWork(readProblem(question.text)!, solution.solved, typed)
        if ('unclear' in workCheck) {
          const advice = 'هر مرحله را در یک خط و به شکل فرمول بنویسید.'
          return withoutResult('incomplete', `${workCheck.unclear} ${advice} اعتباری کم نشد.`)
        }
        question.solution = { ...solution, workCheck }
        return resultOf('check_work', question)
      },
    }
  }

  return aiTool({
    slug: 'question_solver',
    name: 'حل سؤال',
    description: 'سؤال ریاضی را بنویسید یا از آن عکس بگیرید؛ جواب را مرحله‌به‌مرحله توضیح می‌دهد و بررسی می‌کند.',
    summary: 'پاسخ مرحله‌به‌مرحله از روی متن یا عکس',
    icon: 'solve',
    resultKind: 'question',
    guestRuns: 5,
    price: 'هر جواب 2 اعتبار، سؤال مشابه 1 اعتبار',
    definition: definitionOf,
    input,
    start(request, context) {
      const { owner } = context
      const { action, question_id: id, mode } = request
      if (!owner.customer && (action !== 'solve' || request.attachment_ids)) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      if (id === undefined) return request.attachment_ids ? readPhotos(request, context) : solveText(request, context)
      const question = questions.find(owner, id)
      const usedMode = mode ?? question.solution?.mode ?? 'steps'
      if (action === 'similar') return makeSimilar(question, usedMode)
      if (action === 'check_work') return check(question, request, context)
      if (request.text !== undefined) checkLength(request.text, context)
      return solveKnown(question, usedMode, request.text)
    },
  })
}

function definitionOf(isGuest: boolean): Json {
  const actions = [
    { key: 'solve', label: 'حل سؤال' },
    { key: 'similar', label: 'سؤال مشابه' },
    { key: 'check_work', label: 'بررسی راه‌حل من' },
  ]
  return {
    submit_label: 'حل سؤال',
    busy_label: 'در حال حل سؤال…',
    feedback_reasons: [
      { key: 'wrong', label: 'جواب درست نیست' },
      { key: 'unclear', label: 'توضیح روشن نیست' },
      { key: 'misread', label: 'سؤال را اشتباه خواند' },
    ],
    input: { placeholder: 'مثلاً: 2x + 3 = 11 یا ۲۰ درصد ۳۵۰ چند است؟', min_chars: 2, max_chars: maxChars(isGuest) },
    education: {
      kind: 'solver',
      actions: isGuest ? actions.slice(0, 1) : actions,
      modes: options.modes,
      default_mode: 'steps',
      subjects: options.subjects,
      levels: options.levels,
      verification_statuses: options.verificationStatuses,
      features: {
        image: !isGuest,
        multi_image: !isGuest,
        student_work_analysis: !isGuest,
        similar: !isGuest,
        quiz_handoff: !isGuest,
      },
      limits: { max_images: 4, max_input_chars: maxChars(isGuest) },
      sign_in_for_more: isGuest,
    },
  }
}
