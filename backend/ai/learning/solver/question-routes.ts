/*
 * Lets owners list, open and delete their questions, and uncover a solution bit by bit. Each call
 * on a single question looks it up by owner and id first. The hint and answer calls only change
 * what is shown on the stored solution; the JSON built afterwards decides what that reveals.
 */
import type { Hono } from 'hono'
import { fail, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes } from '#backend/core/api.ts'
import type { Questions } from './questions.ts'

/** The calls for the questions that somebody has had solved. */
export function questionRoutes(questions: Questions): Hono<ApiEnv> {
  const routes = newRoutes()

  routes.get('/ai/education/questions', (c) =>
    ok(c, { questions: questions.of(c.var.owner).map((question) => questions.json(question)) }),
  )

  routes.get('/ai/education/questions/:id', (c) =>
    ok(c, { question: questions.json(questions.find(c.var.owner, c.req.param('id'))) }),
  )

  routes.delete('/ai/education/questions/:id', (c) => {
    questions.remove(questions.find(c.var.owner, c.req.param('id')))
    return ok(c)
  })

  routes.post('/ai/education/questions/:id/hint', (c) => {
    const question = questions.find(c.var.owner, c.req.param('id'))
    const { solution } = question
    // Checked before counting up: with three steps the call succeeds three times, and the fourth
    // gets a 404, as does a question without a solution.
    if (!solution || solution.hintsShown >= solution.steps.length) {
      fail('NOT_FOUND', 404, 'برای این سؤال راهنمایی دیگری نیست.')
    }
    solution.hintsShown += 1
    return ok(c, { question: questions.json(question) })
  })

  routes.post('/ai/education/questions/:id/answer', (c) => {
    const question = questions.find(c.var.owner, c.req.param('id'))
    if (!question.solution) fail('NOT_FOUND', 404, 'این سؤال هنوز حل نشده است.')
    question.solution.isAnswerShown = true
    return ok(c, { question: questions.json(question) })
  })

  return routes
}
