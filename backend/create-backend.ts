/*
 * Puts the parts of the back end together behind one Hono application. Calls under `/api/v1` pass
 * a chain of middleware before they reach a feature's routes, while the pages and tools under
 * `/backend` are mounted beside it and skip that chain. Errors thrown on the way end in one
 * handler, which decides what the caller hears and what the developer does. All routes work on the
 * same `backend` object, so what one changes the others see.
 */
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { heedful } from './ai/hub/called-off.ts'
import { type LanguageModel, sampleModel } from './ai/model/language-model.ts'
import { ModelFault } from './ai/model/model-fault.ts'
import { controlRoutes } from './control/control-routes.ts'
import { ApiFailure, ClientFault, failureAnswer } from './core/answers.ts'
import { type ApiEnv, readVisitor } from './core/api.ts'
import { answerRepeated } from './core/repeated-requests.ts'
import { checkRequest } from './core/request-checks.ts'
import { createSampleCustomer, createSampleSeller } from './core/sample-customer.ts'
import { features } from './features.ts'
import { bankPage } from './pages/bank-page.ts'
import { identityPage } from './pages/identity-page.ts'
import { legalPages } from './pages/legal-pages.ts'
import { type Backend, createParts } from './parts.ts'
import { addSampleMovements } from './wallet/sample-movements.ts'

export interface BackendOptions {
  /** Told what a developer wants to see: one-time codes, refused requests, crashes. */
  print?: (line: string) => void
  /** Writes for the AI tools; without one they show samples. */
  model?: LanguageModel
  /** The back end that this one takes the place of: whoever is signed in there stays so. */
  earlier?: Backend
  /** Puts a fresh back end in this one's place. */
  onReset?: () => void
}

/** A whole back end of its own, everything in memory. */
export type LocalBackend = ReturnType<typeof createBackend>

export function createBackend({
  print = () => {},
  model = sampleModel,
  earlier,
  onReset = () => {},
}: BackendOptions = {}) {
  const backend = createParts(print, heedful(model))
  if (earlier) backend.accounts.adopt(earlier.accounts)

  createSampleCustomer(backend.accounts)
  createSampleSeller(backend.accounts)

  const app = new Hono<ApiEnv>()
  app.notFound((c) => failureAnswer(c, new ApiFailure('NOT_FOUND', 404, 'پیدا نشد.')))
  app.onError((error, c) => {
    // Only adds a line for the developer; the checks below still choose the answer.
    if (error instanceof ModelFault) print(error.reason)
    // Refusals that belong to normal use, such as too low a balance, go straight back and are not
    // recorded as faults.
    if (error instanceof ApiFailure && !(error instanceof ClientFault)) return failureAnswer(c, error)
    const isClients = error instanceof ClientFault
    // A client's mistake needs only its message, a crash its stack.
    const fault = `${c.req.method} ${c.req.path}: ${isClients ? error.message : error.stack}`
    backend.faults.push(fault)
    print(fault)
    // The caller of a crashed request gets a general text; the stack stays in `faults` and in what
    // is printed.
    return failureAnswer(
      c,
      isClients ? error : new ApiFailure('SERVER_ERROR', 500, 'خطایی در سرور پیش آمد. کمی بعد دوباره تلاش کنید.'),
    )
  })

  // Shares its router with `app`, so whatever is registered here answers through `app.fetch`.
  const api = app.basePath('/api/v1')
  // Comes first so that a browser's preflight request is answered before the checks see it.
  // Scripts of another origin can read `Content-Disposition` only because it is exposed.
  api.use(cors({ origin: '*', maxAge: 600, exposeHeaders: ['Content-Disposition'] }))
  // Runs in this order, and only before handlers registered later: the features must be added
  // below it.
  api.use(backend.log.middleware, checkRequest(), backend.script.middleware, answerRepeated(), readVisitor(backend))
  for (const feature of features) api.route('/', feature(backend))
  addSampleMovements(backend)

  app.route('/backend/control', controlRoutes(backend, onReset))
  app.route('/backend/files', backend.files.routes)
  app.route('/backend/push', backend.push.routes)
  app.route('/backend/bank', bankPage(backend.payments))
  app.route('/backend/identity', identityPage(backend))
  app.route('/backend/legal', legalPages())
  app.route('/backend/speech', backend.speech.routes)
  const stop = () => {
    backend.clock.stop()
    backend.speech.stop()
  }
  // The parts are spread first, so `routes`, `fetch` and `stop` from here win over any part of the
  // same name.
  return { ...backend, routes: app.routes, fetch: app.fetch, stop }
}
