import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { ToolUploads } from './ai/hub/uploads.ts'
import { SpeechProvider } from './ai/live/speech-provider.ts'
import { BrandProfiles } from './ai/marketing/brand-profiles.ts'
import type { SellOffer } from './catalog/sell-quote.ts'
import { StartConfig } from './config/start-config.ts'
import { controlRoutes } from './control/control-routes.ts'
import { Accounts } from './core/accounts.ts'
import { ApiFailure, ClientFault, failureAnswer } from './core/answers.ts'
import { type ApiEnv, readVisitor } from './core/api.ts'
import { Clock } from './core/clock.ts'
import { Credits } from './core/credits.ts'
import { Files } from './core/files.ts'
import { createIdempotent } from './core/idempotency.ts'
import { OneTimeCodes } from './core/one-time-codes.ts'
import { orderMessage } from './core/order-message.ts'
import { Orders } from './core/orders.ts'
import { Owners } from './core/owner.ts'
import { Payments } from './core/payments.ts'
import { Push } from './core/push.ts'
import { Quotes } from './core/quotes.ts'
import { checkRequest } from './core/request-checks.ts'
import { RequestLog } from './core/request-log.ts'
import { Runs } from './core/runs.ts'
import { createSampleCustomer, createSampleSeller } from './core/sample-customer.ts'
import { Script } from './core/script.ts'
import { Threads } from './core/threads.ts'
import { Wallets } from './core/wallet.ts'
import { features } from './features.ts'
import { Market } from './market/market.ts'
import { Notifications } from './notifications/notifications.ts'
import { bankPage } from './pages/bank-page.ts'
import { identityPage } from './pages/identity-page.ts'
import { legalPages } from './pages/legal-pages.ts'
import { Referrals } from './referral/referrals.ts'
import { Sales } from './sales/sales.ts'
import { addSampleMovements } from './wallet/sample-movements.ts'

export interface BackendOptions {
  /** Told what a developer wants to see: one-time codes, refused requests, crashes. */
  print?: (line: string) => void
  /** The back end that this one takes the place of: whoever is signed in there stays so. */
  earlier?: Backend
  /** Puts a fresh back end in this one's place. */
  onReset?: () => void
}

/** What features build their calls on. */
export type Backend = ReturnType<typeof createParts>

/** A whole back end of its own, everything in memory. */
export type LocalBackend = ReturnType<typeof createBackend>

export function createBackend({ print = () => {}, earlier, onReset = () => {} }: BackendOptions = {}) {
  const backend = createParts(print)
  if (earlier) backend.accounts.adopt(earlier.accounts)

  createSampleCustomer(backend.accounts)
  createSampleSeller(backend.accounts)

  const app = new Hono<ApiEnv>()
  app.notFound((c) => failureAnswer(c, new ApiFailure('NOT_FOUND', 404, 'پیدا نشد.')))
  app.onError((error, c) => {
    if (error instanceof ApiFailure && !(error instanceof ClientFault)) return failureAnswer(c, error)
    const isClients = error instanceof ClientFault
    const fault = `${c.req.method} ${c.req.path}: ${isClients ? error.message : error.stack}`
    backend.faults.push(fault)
    print(fault)
    return failureAnswer(
      c,
      isClients ? error : new ApiFailure('SERVER_ERROR', 500, 'خطایی در سرور پیش آمد. کمی بعد دوباره تلاش کنید.'),
    )
  })

  const api = app.basePath('/api/v1')
  api.use(cors({ origin: '*', maxAge: 600, exposeHeaders: ['Content-Disposition'] }))
  api.use(backend.log.middleware, checkRequest(), backend.script.middleware, readVisitor(backend))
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
  return { ...backend, routes: app.routes, fetch: app.fetch, stop }
}

function createParts(print: (line: string) => void) {
  const clock = new Clock()
  const accounts = new Accounts(clock)
  const credits = new Credits(clock)
  const notifications = new Notifications(clock)
  const push = new Push((customer, message) => notifications.addPush(customer, message))
  const files = new Files()
  const wallets = new Wallets(clock)
  const threads = new Threads(clock, files, push)
  const referrals = new Referrals({ accounts, clock, push, wallets })
  const sales = new Sales(clock, wallets, push)
  const orders = new Orders(clock, wallets, (order) => {
    payments.releaseHolds(order)
    referrals.follow(order)
    push.send(order.customer, orderMessage(order))
  })
  const payments = new Payments(clock, wallets, orders)
  return {
    clock,
    accounts,
    owners: new Owners(),
    wallets,
    orders,
    payments,
    referrals,
    /** Asked for on the product's page, used by the sale of the code. */
    sellQuotes: new Quotes<SellOffer>(clock),
    sales,
    files,
    threads,
    market: new Market({ clock, orders, push, sales, threads }),
    notifications,
    push,
    codes: new OneTimeCodes(clock, (mobile, code) => print(`One-time code for ${mobile}: ${code}`)),
    idempotent: createIdempotent(),
    script: new Script(),
    startConfig: new StartConfig(),
    credits,
    runs: new Runs(clock, credits),
    /** Documents and recordings that AI tools work on. */
    uploads: new ToolUploads(clock),
    brands: new BrandProfiles(),
    /** What phones talk to during live calls. */
    speech: new SpeechProvider(),
    log: new RequestLog(),
    /** Requests that no correct application sends, and crashes of the back end itself. */
    faults: [] as string[],
  }
}
