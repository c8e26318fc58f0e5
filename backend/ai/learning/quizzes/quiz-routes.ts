/*
 * Lets the owner of a quiz list, read, edit and delete it, and take it through attempts. Quizzes
 * and attempts are looked up together with `c.var.owner`, then the stores make the change and the
 * reply is built from the object they keep. An attempt is opened from a ready quiz, collects
 * answers and hints, and ends with a submit. Making questions and grading written answers happen
 * in the quiz tool, not here.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { ClientFault, fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import { readBody, readQuery } from '#backend/core/read.ts'
import { type Attempts, gradeOf, questionOf, verdictJson } from './attempts.ts'
import type { Answer } from './grade-answer.ts'
import { answerJson, type QuizQuestion } from './quiz-question.ts'
import { type Quizzes, quizJson } from './quizzes.ts'

/**
 * Keyed by the question types themselves, so a new type doesn't compile until it has a shape here.
 */
const answerShapes: Record<QuizQuestion['type'], z.ZodType<Answer>> = {
  single_select: z.string(),
  multi_select: z.array(z.string()),
  true_false: z.boolean(),
  short_answer: z.string(),
  open_ended: z.string(),
}

/** The calls for the quizzes that somebody has, and for taking them. */
export function quizRoutes(quizzes: Quizzes, attempts: Attempts): Hono<ApiEnv> {
  const routes = newRoutes()
  const base = '/ai/education'

  routes.get(`${base}/quizzes`, (c) =>
    ok(c, {
      quizzes: quizzes.of(c.var.owner).map((quiz) => ({
        ...quizJson(quiz, { inList: true }),
        attempts: attempts.of(c.var.owner, quiz.id).length,
      })),
    }),
  )

  routes.get(`${base}/quizzes/:id`, (c) => ok(c, { quiz: quizJson(quizzes.find(c.var.owner, c.req.param('id'))) }))

  routes.get(`${base}/quizzes/:id/answer-key`, (c) =>
    ok(c, { quiz: quizJson(quizzes.findReady(c.var.owner, c.req.param('id')), { withAnswers: true }) }),
  )

  routes.patch(`${base}/quizzes/:id`, async (c) => {
    const quiz = quizzes.findReady(c.var.owner, c.req.param('id'))
    const edit = await readBody(c, { base_version: z.int(), op: z.literal('remove'), question_id: z.string() })
    // `base_version` is the version that the caller saw. Once another edit has moved the number
    // on, the removal is answered with a conflict and changes nothing.
    quizzes.removeQuestion(quiz, edit.base_version, edit.question_id)
    return ok(c, { quiz: quizJson(quiz, { withAnswers: true }) })
  })

  routes.delete(`${base}/quizzes/:id`, (c) => {
    const quiz = quizzes.find(c.var.owner, c.req.param('id'))
    // An attempt refers to its quiz through `attempt.quiz`, so the attempts go along with it.
    attempts.removeOf(quiz)
    quizzes.remove(quiz)
    return ok(c)
  })

  routes.post(`${base}/quizzes/:id/attempts`, (c) => {
    const quiz = quizzes.findReady(c.var.owner, c.req.param('id'))
    // Removing questions one by one can leave a ready quiz empty, and there would be nothing to
    // answer.
    if (quiz.versions.content.length === 0) fail('ACTION_NOT_ALLOWED', 409, 'این آزمون سؤالی ندارد.')
    return ok(c, { attempt: attempts.json(attempts.open(c.var.owner, quiz)) })
  })

  routes.get(`${base}/attempts`, (c) => {
    const { quiz } = readQuery(c, { quiz: z.string() })
    return ok(c, { attempts: attempts.of(c.var.owner, quiz).map((attempt) => attempts.summaryJson(attempt)) })
  })

  routes.get(`${base}/attempts/:id`, (c) =>
    ok(c, { attempt: attempts.json(attempts.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.post(`${base}/attempts/:id/answers`, async (c) => {
    const attempt = attempts.find(c.var.owner, c.req.param('id'))
    // The answer stays `unknown` here, because its shape depends on the question's type, which is
    // known only once the question is found. For `true_false`, `true` passes and the string "true"
    // is a client fault.
    const body = await readBody(c, { question_id: z.string(), answer: z.unknown() })
    const { type } = questionOf(attempt, body.question_id)
    const shape = answerShapes[type].safeParse(body.answer)
    if (!shape.success) throw new ClientFault(`the answer doesn't fit a question of the type "${type}"`)
    const question = attempts.answer(attempt, body.question_id, shape.data)
    const saved = { question_id: question.id, saved: true }
    // An exam only confirms that the answer was saved; the right answer and the verdict would help
    // with the questions still open.
    if (attempt.quiz.mode === 'exam') return ok(c, { answer: saved })
    const { correct, points } = gradeOf(attempt, question)
    // With `correct` false and 0.5 points this is true. Missing points count as 0, so an answer
    // without a grade isn't called partial.
    const partial = correct === false && (points ?? 0) > 0
    return ok(c, { answer: { ...saved, ...answerJson(question), ...verdictJson(attempt, question), points, partial } })
  })

  routes.post(`${base}/attempts/:id/submit`, (c) => {
    const attempt = attempts.find(c.var.owner, c.req.param('id'))
    attempts.submit(attempt)
    return ok(c, { attempt: attempts.json(attempt) })
  })

  routes.post(`${base}/attempts/:id/questions/:question/hint`, (c) => {
    const attempt = attempts.find(c.var.owner, c.req.param('id'))
    const question = questionOf(attempt, c.req.param('question'))
    if (attempt.quiz.mode === 'exam') fail('ACTION_NOT_ALLOWED', 409, 'در امتحان راهنمایی نیست.')
    attempt.hintsUsed.add(question.id)
    return ok(c, { hint: question.hint ?? null })
  })

  return routes
}
