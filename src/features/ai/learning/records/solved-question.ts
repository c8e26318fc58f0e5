import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { QuestionOption } from './question-option.ts'

/** A question that somebody has sent, with its solution once there is one. */
export interface SolvedQuestion extends ReturnType<typeof readQuestion> {
  /** Further ones to practise with. */
  readonly similar: readonly SolvedQuestion[]
}

export const SolvedQuestion = {
  fromJson: (json: JsonMap): SolvedQuestion => ({
    ...readQuestion(json),
    similar: readMapList(json, 'similar').map(SolvedQuestion.fromJson),
  }),
}

const readQuestion = (json: JsonMap) => {
  const solution = readMapOrNull(json, 'solution')
  return {
    id: readStringField(json, 'id'),
    /** "detected" on a photo or in a list, "solving", "solved", "unverified" or another one. */
    status: readStringField(json, 'status'),
    statusLabel: readStringField(json, 'status_label'),
    isFromPhoto: readStringField(json, 'source_type').startsWith('image'),
    number: looseIntOrNull(json.number),
    subjectLabel: readStringOrNull(json, 'subject_label'),
    typeLabel: readStringOrNull(json, 'type_label'),
    language: readStringField(json, 'language', 'fa'),
    prompt: readStringOrNull(json, 'prompt'),
    /** As it is typed. A server that solves photos at once sends none. */
    sourceText: readStringOrNull(json, 'source_text'),
    excerpt: readStringField(json, 'excerpt'),
    /** The question that this one was made to resemble. */
    originId: readStringOrNull(json, 'origin_id'),
    createdAt: readStringOrNull(json, 'created_at'),
    options: readMapList(json, 'options').map(QuestionOption.fromJson),
    /** A drawing that belongs to it, in words. */
    visual: readStringOrNull(json, 'visual'),
    /** What the photo doesn't show. */
    missing: readStringOrNull(json, 'missing'),
    imageIssues: readMapList(json, 'image_issues').flatMap((issue) => readStringField(issue, 'message') || []),
    solution: solution && QuestionSolution.fromJson(solution),
    verification: AnswerVerification.fromJson(readMapField(json, 'verification')),
    /** The others of its photo. */
    pageQuestions: readMapList(json, 'page').map(PageQuestion.fromJson),
  }
}

const PageQuestion = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    number: looseIntOrNull(json.number),
    sourceText: readStringOrNull(json, 'source_text'),
    excerpt: readStringField(json, 'excerpt'),
    status: readStringField(json, 'status'),
  }),
}

export type QuestionSolution = ReturnType<typeof QuestionSolution.fromJson>

const QuestionSolution = {
  fromJson(json: JsonMap) {
    const workCheck = readMapOrNull(json, 'check_work')
    return {
      mode: readStringField(json, 'mode', 'steps'),
      modeLabel: readStringField(json, 'mode_label'),
      /** The server keeps it back until it is asked for. */
      isAnswerHidden: readBoolField(json, 'answer_hidden'),
      finalAnswer: readStringOrNull(json, 'final_answer'),
      /** The right option's. */
      answerKey: readStringOrNull(json, 'answer_key'),
      steps: readMapList(json, 'steps').map(SolutionStep.fromJson),
      concept: readStringOrNull(json, 'concept'),
      /** Those that were asked for so far. */
      hints: readStringList(json, 'hints'),
      hintsTotal: readIntField(json, 'hints_total'),
      commonMistakes: readStringList(json, 'common_mistakes'),
      workCheck: workCheck && WorkCheck.fromJson(workCheck),
    }
  },
}

export type SolutionStep = ReturnType<typeof SolutionStep.fromJson>

const SolutionStep = {
  fromJson: (json: JsonMap) => ({ title: readStringOrNull(json, 'title'), text: readStringField(json, 'text') }),
}

const AnswerVerification = {
  fromJson: (json: JsonMap) => ({
    /** "verified", "corrected", "unverified" or another one, which says nothing. */
    status: readStringField(json, 'status', 'not_checked'),
    label: readStringField(json, 'label'),
    methods: readStringList(json, 'methods'),
    note: readStringOrNull(json, 'note'),
  }),
}

/** What is said of the student's own work. */
export type WorkCheck = ReturnType<typeof WorkCheck.fromJson>

const WorkCheck = {
  fromJson: (json: JsonMap) => ({
    /** "correct", "partially_correct", "incomplete" or another one, which is wrong. */
    verdict: readStringField(json, 'verdict'),
    verdictLabel: readStringField(json, 'verdict_label'),
    firstErrorStep: looseIntOrNull(json.first_error_step),
    error: readStringOrNull(json, 'error'),
    explanation: readStringOrNull(json, 'explanation'),
    correctNextStep: readStringOrNull(json, 'correct_next_step'),
    strengths: readStringList(json, 'strengths'),
  }),
}

/** There is an answer, though the server may still keep it back. */
export const hasAnswer = ({ solution }: Pick<SolvedQuestion, 'solution'>): boolean =>
  solution !== null && (solution.isAnswerHidden || (solution.finalAnswer ?? '').trim() !== '')

/** Found on a photo or in a list, and not solved yet: the student has to choose it, or to agree to what was read. */
export const isToBeChosen = ({ status, pageQuestions, sourceText, solution }: SolvedQuestion): boolean =>
  status === 'detected' && (pageQuestions.length > 0 || sourceText !== null) && solution === null

/** What a run of the solver has brought. */
export const SolveRunResult = {
  fromRun({ result, output }: Pick<AiToolRun, 'result' | 'output'>) {
    const question = readMapOrNull(result, 'question')
    return {
      /** "choose", "failed", "needs_better_image", "incomplete" or another one, which is a success. */
      action: readStringField(result, 'action', 'solve'),
      output,
      question: question && SolvedQuestion.fromJson(question),
      /** What photos of the student's own work say; it is checked once they have seen it. */
      readWork: readStringOrNull(result, 'student_work'),
    }
  },
}

const failureTexts = new Map<string | null | undefined, string>([
  ['insufficient_credits', 'اعتبار هوش مصنوعی کافی نیست.'],
  ['invalid_model_output', 'سؤال قابل‌استفاده‌ای ساخته نشد؛ دوباره تلاش کنید.'],
  ['timeout', 'کار طول کشید و انجام نشد؛ دوباره تلاش کنید.'],
])

/** Why a run of the solver or the quiz generator has failed; for `copyText`. */
export const solverFailureText = (code?: string | null): string =>
  failureTexts.get(code) ?? 'انجام نشد؛ دوباره تلاش کنید. اعتباری کم نشد.'
