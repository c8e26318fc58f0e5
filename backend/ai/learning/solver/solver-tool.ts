/*
 * Turns a student's request into a run plan that solves a question, reads it from photos, writes a
 * similar one or checks the student's own work. The tool's start picks the path; length checks and
 * the taking of photos happen there, before a plan exists, and the slow part waits in the plan's
 * finish. Typed lists and photos end in questions to choose from, and the chosen one comes back
 * with its id to be solved. Solving or checking a known question changes that stored object in
 * place. Similar questions and checks try an exact calculation before they turn to the model.
 */
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { freeOfCharge } from '#backend/ai/hub/failed-run.ts'
import { keysOf, optionsOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import { checkWork, type WorkCheck } from '#backend/ai/learning/mathematics/check-work.ts'
import { readProblem } from '#backend/ai/learning/mathematics/read-problem.ts'
import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import { solveProblem } from '#backend/ai/learning/mathematics/solve.ts'
import { typedFormulas } from '#backend/ai/learning/mathematics/tex.ts'
import { mixed } from '#backend/ai/learning/quizzes/mixed.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import * as options from './options.ts'
import type { Photos } from './photos/photos.ts'
import { promptOf, type Question, type Questions, shownIn, wordingOf } from './questions.ts'
import { calculated, type Solution, solutionOf, writtenIn, writtenSolution } from './solution.ts'
import { typedQuestions } from './typed-questions.ts'
import { reviewWork, writeSimilar } from './written-solution.ts'

/**
 * The length of text has no limit here because it depends on who asks; checkLength applies it once
 * the owner is known.
 */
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

/**
 * Shared by the check on the server and the definition sent to the application, so that both give
 * the same limit.
 */
const maxChars = (isGuest: boolean) => (isGuest ? 300 : 2000)

const reading = { key: 'reading', label: 'در حال خواندن سؤال', seconds: 1 }
const solving = { key: 'solving', label: 'در حال حل سؤال', seconds: 1 }

/** Solves questions, shows the way there, and finds mistakes in a student's own work. */
export function solverTool(model: LanguageModel, questions: Questions, photos: Photos): AiTool {
  // The output stays empty while the answer is hidden, as in hints mode, and for a question that
  // has no solution yet.
  const resultOf = (action: string, question: Question): Json => ({
    output: question.solution?.isAnswerShown ? question.solution.answer : '',
    result: { action, question: questions.json(question) },
  })
  /** The application tells these from other failures: a better photo or a whole question would help. */
  const withoutResult = (action: 'incomplete' | 'needs_better_image', reason: string, question?: Question) => ({
    output: freeOfCharge(reason),
    credits: 0,
    result: { action, ...(question && { question: questions.json(question) }) },
  })

  // Needs at least one text, since the first question found carries the result. The zero credits
  // replace whatever the plan has announced, so a typed list planned at 2 credits costs nothing.
  const toChoose = (texts: readonly string[], details: Pick<Question, 'owner'> & Partial<Question>) => {
    const found = texts.map((text, index) => questions.add({ ...details, text, number: index + 1 }))
    // All questions share this one array, and each is in it itself, so the objects are circular
    // and can't be serialized as they are. A list of two still shows a page of one, because the
    // JSON leaves out the question it belongs to.
    for (const question of found) question.page = found
    return { ...resultOf('choose', found[0]!), credits: 0 }
  }

  // Counts the trimmed text, so blanks around a question don't use up the limit: 300 characters
  // for a guest, 2000 for a customer.
  const checkLength = (text: string, { owner }: ToolContext) => {
    if (!text.trim()) refuse('text', 'متن سؤال را بنویسید.')
    refuseLong('text', text.trim(), maxChars(!owner.customer))
  }

  // The check runs while the plan is being made, so an empty or overlong text is refused before
  // any run begins. A missing text becomes an empty one and meets the same refusal.
  const solveText = ({ text = '', mode = 'steps', subject, level }: SolverInput, context: ToolContext): RunPlan => {
    checkLength(text, context)
    const details = { owner: context.owner, subject, level }
    const wording = wordingOf(text.trim())
    return {
      stages: [solving],
      credits: 2,
      async finish() {
        // A text that can be calculated as a whole is never split. Otherwise a list such as «۱) ۱۲
        // × ۸» and «۲) ۴۵ - ۱۷» is taken apart here, without asking the model.
        const listed = calculated(wording) ? [] : typedQuestions(text)
        const found =
          listed.length > 0 ? { several: listed } : await solutionOf(model, { ...wording, ...details }, mode)
        // Nothing has been added to the questions at this point, so a text that can't be solved
        // leaves no trace in the student's list.
        if ('problem' in found) return withoutResult('incomplete', found.problem)
        // Reached by a list that was split above as well as by several exercises that solutionOf
        // has found.
        if ('several' in found) return toChoose(found.several, details)
        const solution = shownIn(mode, found.solution)
        return resultOf('solve', questions.add({ ...details, text: text.trim(), solution }))
      },
    }
  }

  /** What was read from a photo comes with the text that the student has agreed to. */
  const solveKnown = (question: Question, mode: string, text = question.written): RunPlan => ({
    stages: [solving],
    credits: 2,
    begin: (run) => (question.run = run),
    async finish() {
      // Compared with the written form, which includes the options, and not with the bare text.
      // Unchanged text keeps its wording and the warning about the photo; a corrected one replaces
      // the wording and drops that warning.
      const corrected = text.trim() === question.written ? {} : { ...wordingOf(text.trim()), imageIssues: [] }
      // Works on a copy, so the stored question keeps its old wording if no solution comes out.
      const found = await solutionOf(model, { ...question, ...corrected }, mode)
      // Looked up once more after the wait and before the question is changed; the value it
      // returns is not needed.
      questions.find(question.owner, question.id)
      // Cleared before either result is built, so the JSON shows a question without a run whether
      // or not it was solved.
      question.run = undefined
      if ('solution' in found) {
        // Changed in place, because the page arrays of its neighbours hold this same object.
        Object.assign(question, corrected, { solution: shownIn(mode, found.solution) })
        return resultOf('solve', question)
      }
      // A question that was already chosen is not split again, unlike new text: the student is
      // told to send one at a time, and pays nothing.
      const problem = 'problem' in found ? found.problem : 'این متن بیش از یک سؤال دارد؛ هر بار یکی را بفرستید.'
      return withoutResult('incomplete', problem, question)
    },
  })

  /** Reads only, for nothing: what was read wrongly would be solved wrongly, and paid for. */
  const readPhotos = (request: SolverInput, { owner }: ToolContext): RunPlan => {
    // Taken before the plan is returned, so that a photo can be refused at once. The ids are
    // surely there, since start comes here only when they are.
    const files = photos.take(owner, request.attachment_ids!, request.insist)
    return {
      stages: [reading],
      credits: 0,
      async finish() {
        const found = await photos.questionsOn(files)
        if ('problem' in found) return withoutResult('needs_better_image', found.problem)
        const { subject, level } = request
        const imageIssues = ['سؤال از روی عکس خوانده شد؛ آن را با برگه مقایسه کنید.']
        // Subject and level are kept on each question, because the later request that solves it by
        // its id does not pass them on. The note about the photo stays until the student corrects
        // the text.
        return toChoose(found, { owner, subject, level, source: 'image', imageIssues })
      },
    }
  }

  const makeSimilar = (question: Question, mode: string): RunPlan => ({
    stages: [{ key: 'writing', label: 'در حال ساخت سؤال مشابه', seconds: 1 }],
    credits: 1,
    async finish() {
      // The new question remembers the one it came from as its origin and takes over its subject
      // and level; the wording and solution are its own.
      const { owner, id: origin, subject, level } = question
      const { solution, ...wording } = await similarTo(model, question, mode)
      return resultOf(
        'similar',
        questions.add({ owner, origin, subject, level, ...wording, solution: shownIn(mode, solution) }),
      )
    },
  })

  // Work on a photo takes two requests: the first returns the text that was read, for nothing, and
  // the second sends that text as typed work to be judged for 2 credits.
  const check = (question: Question, request: SolverInput, { owner }: ToolContext): RunPlan => {
    const { student_work: typed = '', attachment_ids: ids } = request
    // Typed work of blanks alone counts as none, but is accepted along with a photo.
    if (!typed.trim() && !ids) refuse('student_work', 'راه‌حل خودتان را بنویسید یا از آن عکس بگیرید.')
    const files = ids && photos.take(owner, ids, request.insist)
    return {
      stages: [{ key: 'checking', label: 'در حال خواندن راه‌حل شما', seconds: 2 }],
      // As with questions, nobody pays before they have agreed to what was read.
      credits: files ? 0 : 2,
      async finish() {
        if (files) {
          const lines = await photos.workOn(files)
          if ('problem' in lines) return withoutResult('needs_better_image', lines.problem)
          // What was typed comes first and the lines from the photos follow. Trimming removes the
          // empty first line that appears when nothing was typed.
          const student_work = [typed, ...lines].join('\n').trim()
          return { credits: 0, result: { action: 'read_work', question: questions.json(question), student_work } }
        }
        const mode = request.mode ?? 'steps'
        // A question that was never solved is solved here first, within the same price, since the
        // check may need an answer to compare with.
        const known = question.solution ?? (await solutionOf(model, question, mode))
        if ('problem' in known) return withoutResult('incomplete', known.problem)
        if ('several' in known) return withoutResult('incomplete', 'این متن بیش از یک سؤال دارد.')
        // Tells a fresh outcome, which wraps its solution, from a solution that the question
        // already had. The latter keeps the mode it was shown in.
        const solution = 'solution' in known ? shownIn(mode, known.solution) : known
        const workCheck = await checkOf(model, question, solution, typed)
        if ('problem' in workCheck) return withoutResult('incomplete', workCheck.problem)
        questions.find(owner, question.id)
        // Reads the question's solution again instead of using the earlier one, so that one stored
        // during the wait for the model is not overwritten. Only a question still without any gets
        // the solution made here.
        question.solution = { ...(question.solution ?? solution), workCheck }
        return resultOf('check_work', question)
      },
    }
  }

  return aiTool({
    slug: 'question_solver',
    name: 'حل سؤال',
    description: 'سؤال درسی را بنویسید یا از آن عکس بگیرید؛ جواب را مرحله‌به‌مرحله توضیح می‌دهد.',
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
      // A guest may solve typed text, new or by question id; photos and the other actions need an
      // account.
      if (!owner.customer && (action !== 'solve' || request.attachment_ids)) {
        fail('AUTH_REQUIRED', 401, 'برای این کار وارد حساب خود شوید.')
      }
      // Without an id the request is a new question whatever the action says, and photos win over
      // text sent along with them.
      if (id === undefined) return request.attachment_ids ? readPhotos(request, context) : solveText(request, context)
      const question = questions.find(owner, id)
      // The mode asked for now comes first, then the one the question was solved in, then steps.
      const usedMode = mode ?? question.solution?.mode ?? 'steps'
      if (action === 'similar') return makeSimilar(question, usedMode)
      if (action === 'check_work') return check(question, request, context)
      // Here a missing text means that the stored wording stands, while an empty one is refused.
      if (request.text !== undefined) checkLength(request.text, context)
      return solveKnown(question, usedMode, request.text)
    },
  })
}

/** Another question of the same kind: formulas with other numbers, all else as the model has it. */
async function similarTo(
  model: LanguageModel,
  question: Question,
  mode: string,
): Promise<ReturnType<typeof wordingOf> & { solution: Solution }> {
  // Questions with options go straight to the model, because new numbers would need new wrong
  // options too.
  const similar = question.options.length === 0 ? similarProblem(question.text) : undefined
  if (similar) {
    const isCalculation = similar.kind === 'calculation'
    const text = isCalculation ? `حاصل ${similar.formula} را به دست آورید.` : `معادلهٔ ${similar.formula} را حل کنید.`
    const wording = wordingOf(text)
    // Both sentences above must stay in a form that calculated understands, since its result is
    // taken for granted here.
    return { ...wording, solution: calculated(wording)! }
  }
  const { question: text, wrong_options: wrong = [], ...written } = await writeSimilar(model, question, mode)
  const marks = ['الف', 'ب', 'ج', 'د', 'ه']
  // The right option and at most four wrong ones, to match the five marks and the five letters of
  // the keys: of six wrong ones two are dropped. Without a right option the question gets none at
  // all.
  const choices = written.option ? mixed([written.option], wrong.slice(0, marks.length - 1)).options : []
  const options = choices.map((option, index) => ({ key: 'abcde'[index]!, label: marks[index]!, text: option }))
  return { written: writtenIn({ text, options }), text, options, solution: writtenSolution(written, options) }
}

/** Line by line where each line can be calculated; all else is read by the model. */
async function checkOf(
  model: LanguageModel,
  question: Question,
  solution: Solution,
  work: string,
): Promise<WorkCheck | { problem: string }> {
  const problem = readProblem(question.text)
  const solved = problem && solveProblem(problem)
  // Any step that gives nothing, from reading the problem to checking the lines, leads on to the
  // model. For 2x + 3 = 11 the lines "2x = 8" and "x = 5" can be judged here, with the mistake in
  // the second.
  const exact = solved && checkWork(problem, solved, work)
  if (exact) return exact
  const { answer, steps } = solution
  const way = steps.map(({ title, text }) => typedFormulas(`${title}: ${text}`))
  const right = { answer: typedFormulas(answer), steps: way }
  // The question and our solution go out with formulas as one types them, so that they look like
  // the pupil's own lines.
  const review = await reviewWork(model, { ...question, text: typedFormulas(promptOf(question)) }, right, work)
  if (review.problem) return { problem: review.problem }
  const { strengths, wrong_line: line, is_finished: isFinished, error, explanation, next_step: next } = review
  // No wrong line is not enough: the work must also reach an answer. What the model says about an
  // error is dropped here, so that right work shows none.
  if (!line && isFinished) return { verdict: 'correct', strengths }
  return {
    verdict: !line ? 'incomplete' : line === 1 ? 'incorrect' : 'partially_correct',
    strengths,
    ...(line && { firstErrorStep: line }),
    ...(error && { error }),
    ...(explanation && { explanation }),
    ...(next && { correctNextStep: next }),
  }
}

function definitionOf(isGuest: boolean): Json {
  // The order matters: guests are offered just the first of these, which has to be the one that
  // start allows them.
  const actions = optionsOf({ solve: 'حل سؤال', similar: 'سؤال مشابه', check_work: 'بررسی راه‌حل من' })
  return {
    submit_label: 'حل سؤال',
    busy_label: 'در حال حل سؤال…',
    feedback_reasons: optionsOf({
      wrong: 'جواب درست نیست',
      unclear: 'توضیح روشن نیست',
      misread: 'سؤال را اشتباه خواند',
    }),
    input: { placeholder: 'مثلاً: 2x + 3 = 11 یا «چرا آسمان آبی است؟»', min_chars: 2, max_chars: maxChars(isGuest) },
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
