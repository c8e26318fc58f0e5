import type { Hono } from 'hono'
import { ChatFiles } from './ai/chat/chat-files.ts'
import { ToolUploads } from './ai/hub/uploads.ts'
import { SpeechProvider } from './ai/live/speech-provider.ts'
import { BrandProfiles } from './ai/marketing/brand-profiles.ts'
import { PublishingGuidance } from './ai/marketing/posts/guidance.ts'
import { VideoSettings } from './ai/media/videos/video-settings.ts'
import type { LanguageModel } from './ai/model/language-model.ts'
import type { SellOffer } from './catalog/sell-quote.ts'
import { StartConfig } from './config/start-config.ts'
import { Accounts } from './core/accounts.ts'
import type { ApiEnv } from './core/api.ts'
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
import { RequestLog } from './core/request-log.ts'
import { Runs } from './core/runs.ts'
import { Script } from './core/script.ts'
import { Threads } from './core/threads.ts'
import { Wallets } from './core/wallet.ts'
import { Market } from './market/market.ts'
import { Notifications } from './notifications/notifications.ts'
import { Referrals } from './referral/referrals.ts'
import { Sales } from './sales/sales.ts'

/** What features build their calls on. */
export type Backend = ReturnType<typeof createParts>

/** A feature's calls; paths are below "/api/v1". */
export type Feature = (backend: Backend) => Hono<ApiEnv>

export function createParts(print: (line: string) => void, model: LanguageModel) {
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
    /** Writes for the AI tools. */
    model,
    /** The AI tools, as the shop's search finds them. */
    findableTools: [] as { title: string; subtitle: string; route: string }[],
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
    /** What was sent to "/ai/files", photos above all: `chatFiles.find(owner, id).content`. */
    chatFiles: new ChatFiles(files),
    brands: new BrandProfiles(),
    /** Instagram's rules, as far as posts are checked for them. */
    guidance: new PublishingGuidance(),
    /** Prices, names and tool settings of the video studio that journeys change. */
    videoSettings: new VideoSettings(),
    /** Adds what the sample customer has made in an AI studio: only once somebody comes there, since it takes a while. */
    aiSamples: [] as (() => void)[],
    /** What phones talk to during live calls. */
    speech: new SpeechProvider(),
    log: new RequestLog(),
    /** Requests that no correct application sends, and crashes of the back end itself. */
    faults: [] as string[],
  }
}
