/*
 * Builds the learning part of a backend: each call makes its own stores, then hands the same
 * instances to the HTTP routes and to the AI tools. What a tool puts into a store is therefore
 * within reach of the routes. The tools also read across kinds, as the quiz tool gets questions
 * and decks besides its own stores.
 */
import type { Studio } from '#backend/ai/hub/ai-tool.ts'
import { newRoutes } from '#backend/core/api.ts'
import { exportRoutes } from './exports/export-routes.ts'
import { cardRoutes } from './flashcards/card-routes.ts'
import { Decks } from './flashcards/decks.ts'
import { flashcardTool } from './flashcards/flashcard-tool.ts'
import { Reviews } from './flashcards/reviews.ts'
import { Attempts } from './quizzes/attempts.ts'
import { quizRoutes } from './quizzes/quiz-routes.ts'
import { quizTool } from './quizzes/quiz-tool.ts'
import { Quizzes } from './quizzes/quizzes.ts'
import { addSampleStudies } from './sample-studies.ts'
import { Photos } from './solver/photos/photos.ts'
import { questionRoutes } from './solver/question-routes.ts'
import { Questions } from './solver/questions.ts'
import { solverTool } from './solver/solver-tool.ts'

/** Solved questions, quizzes and flashcards. */
export const learningStudio: Studio = (backend) => {
  const { chatFiles, clock, model } = backend
  const questions = new Questions(clock)
  const quizzes = new Quizzes(clock)
  const attempts = new Attempts(clock)
  const decks = new Decks(clock)
  // Only queued here: the samples go into these same stores when the callback is run, not while
  // the studio is built.
  backend.aiSamples.push(() => addSampleStudies(backend, { questions, quizzes, attempts, decks }))
  const routes = newRoutes()
  // All four groups are mounted at the root, so their paths share one namespace and must not
  // clash.
  routes.route('/', questionRoutes(questions))
  routes.route('/', exportRoutes(backend, quizzes, decks))
  routes.route('/', quizRoutes(quizzes, attempts))
  routes.route('/', cardRoutes(decks, new Reviews(clock, decks)))
  return {
    routes,
    tools: [
      solverTool(model, questions, new Photos(chatFiles, model)),
      quizTool(backend, { quizzes, attempts, questions, decks }),
      flashcardTool(backend, { decks, questions, attempts }),
    ],
  }
}
