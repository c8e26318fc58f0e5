/*
 * Wraps the education endpoints of the server in typed calls for solved questions, quizzes and
 * attempts. Each method builds a path under the common base, sends the request through the shared
 * client, and turns the JSON into a record with that record's fromJson. Replies with a single
 * record are unwrapped by the small readers at the end. The class caches nothing, so callers must
 * keep the returned record themselves, above all the new version after an edit.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList, readStringOrNull } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { Quiz } from './quiz.ts'
import { QuizAttempt, QuizAttemptSummary } from './quiz-attempt.ts'
import { type QuizAnswer, SavedQuizAnswer } from './quiz-question.ts'
import { SolvedQuestion } from './solved-question.ts'

const base = '/ai/education'

/** Solved questions, quizzes and attempts, as the server keeps them. */
class EducationRepository {
  constructor(private readonly api: ApiClient) {}

  /**
   * List replies hold their records under a plural name, read here by readMapList, unlike the
   * single records that go through the readers below.
   */
  async listQuestions(): Promise<SolvedQuestion[]> {
    const { data } = await this.api.get(`${base}/questions`, asIs)
    return readMapList(data, 'questions').map(SolvedQuestion.fromJson)
  }

  async getQuestion(id: string): Promise<SolvedQuestion> {
    const { data } = await this.api.get(base + apiPath`/questions/${id}`, asIs)
    return readQuestion(data)
  }

  async deleteQuestion(id: string): Promise<void> {
    await this.api.delete(base + apiPath`/questions/${id}`, asIs)
  }

  /** The question with one more hint. */
  async fetchHint(id: string): Promise<SolvedQuestion> {
    // A POST, since asking changes what the server keeps. The whole question comes back, so it can
    // replace the old one.
    const { data } = await this.api.post(base + apiPath`/questions/${id}/hint`, asIs)
    return readQuestion(data)
  }

  /** The question with the answer that was kept back. */
  async fetchAnswer(id: string): Promise<SolvedQuestion> {
    const { data } = await this.api.post(base + apiPath`/questions/${id}/answer`, asIs)
    return readQuestion(data)
  }

  async listQuizzes(): Promise<Quiz[]> {
    const { data } = await this.api.get(`${base}/quizzes`, asIs)
    return readMapList(data, 'quizzes').map(Quiz.fromJson)
  }

  async getQuiz(id: string, { withAnswers = false } = {}): Promise<Quiz> {
    // Both variants share this path: for a quiz with id q1 it ends in /quizzes/q1, and with
    // answers /answer-key is added to it.
    const path = base + apiPath`/quizzes/${id}`
    const { data } = await this.api.get(withAnswers ? `${path}/answer-key` : path, asIs)
    return readQuiz(data)
  }

  /** Refused with the code "conflict" when the quiz has another version by now. */
  async editQuiz({ id, version }: Quiz, op: string, fields: JsonMap): Promise<Quiz> {
    // The version the caller last saw goes along, so an edit based on version 7 is sent with
    // base_version 7. The fields are spread last and must not contain op or base_version, or they
    // would replace the values set here.
    const body = { base_version: version, op, ...fields }
    const { data } = await this.api.patch(base + apiPath`/quizzes/${id}`, body, asIs)
    // The returned quiz is the one to pass to the next edit, as the version is taken from the quiz
    // handed in.
    return readQuiz(data)
  }

  async deleteQuiz(id: string): Promise<void> {
    await this.api.delete(base + apiPath`/quizzes/${id}`, asIs)
  }

  /**
   * Gives summaries, not full attempts; getAttempt loads one in full by its id.
   */
  async listQuizAttempts(quiz: string): Promise<QuizAttemptSummary[]> {
    const { data } = await this.api.get(`${base}/attempts`, asIs, { query: { quiz } })
    return readMapList(data, 'attempts').map(QuizAttemptSummary.fromJson)
  }

  /** A new attempt, or the one that is still open. */
  async startAttempt(quizId: string): Promise<QuizAttempt> {
    const { data } = await this.api.post(base + apiPath`/quizzes/${quizId}/attempts`, asIs)
    return readAttempt(data)
  }

  async getAttempt(id: string): Promise<QuizAttempt> {
    const { data } = await this.api.get(base + apiPath`/attempts/${id}`, asIs)
    return readAttempt(data)
  }

  /** Refused with the code "expired" or "submitted" once the attempt is over. */
  async saveAttemptAnswer(id: string, questionId: string, answer: QuizAnswer): Promise<SavedQuizAnswer> {
    // Saves one question's answer at a time, so answers already sent don't wait for submitAttempt.
    const body = { question_id: questionId, answer }
    const { data } = await this.api.post(base + apiPath`/attempts/${id}/answers`, asIs, { body })
    // This record is named by its question, hence the extra "question_id" that the other readers
    // leave out.
    return SavedQuizAnswer.fromJson(readMadeRecord(data, 'answer', 'question_id'))
  }

  async fetchAttemptHint(id: string, questionId: string): Promise<string | null> {
    const { data } = await this.api.post(base + apiPath`/attempts/${id}/questions/${questionId}/hint`, asIs)
    // Just the hint text comes back, not the attempt; null means that the reply had none.
    return readStringOrNull(data, 'hint')
  }

  /**
   * Sends no answers along, so they have to be saved before this call.
   */
  async submitAttempt(id: string): Promise<QuizAttempt> {
    const { data } = await this.api.post(base + apiPath`/attempts/${id}/submit`, asIs)
    return readAttempt(data)
  }
}

/**
 * These readers are constants declared below the class. That works because the methods use them
 * when called, by which time the module has been evaluated.
 */
const readQuestion = (data: JsonMap) => SolvedQuestion.fromJson(readMadeRecord(data, 'question'))
const readQuiz = (data: JsonMap) => Quiz.fromJson(readMadeRecord(data, 'quiz'))
const readAttempt = (data: JsonMap) => QuizAttempt.fromJson(readMadeRecord(data, 'attempt'))

/**
 * The repository is built from the watched API client, so code that needs it should go through
 * this provider instead of making its own.
 */
export const educationRepositoryProvider = provider(
  'educationRepository',
  (ref) => new EducationRepository(ref.watch(apiClientProvider)),
)
