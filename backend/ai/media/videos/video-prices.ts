import { isDeepStrictEqual } from 'node:util'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { type Credits, creditText } from '#backend/core/credits.ts'
import { newId } from '#backend/core/ids.ts'
import { findModel, type VideoModel, videoModels } from './video-models.ts'
import type { VideoProject } from './video-projects.ts'
import type { VideoSettings } from './video-settings.ts'

/** What a video is to be like. */
export interface VideoOrder {
  model: string
  text: string
  options: Json
}

interface Price {
  customer: Customer
  project: VideoProject
  order: VideoOrder
  credits: number
  endsAt: number
}

const validSeconds = 120
const tomanPerCredit = 263

/** What videos cost. A price holds for two minutes and for exactly what it was asked for. */
export class VideoPrices {
  readonly #told = new Map<string, Price>()

  constructor(
    private readonly clock: Clock,
    private readonly credits: Credits,
    private readonly settings: VideoSettings,
  ) {}

  quote(customer: Customer, project: VideoProject, order: VideoOrder): Json {
    const model =
      findModel(project.tool, order.model) ?? fail('PRODUCT_UNAVAILABLE', 409, 'این مدل دیگر در دسترس نیست.')
    const credits = this.#creditsFor(model, project, order)
    const token = newId('price')
    this.#told.set(token, { customer, project, order, credits, endsAt: this.clock.now() + validSeconds * 1000 })
    const costs = videoModels[project.tool].map((other) => [
      other.key,
      creditText(this.#creditsFor(other, project, order)),
    ])
    return {
      credits: creditText(credits),
      toman: credits * tomanPerCredit,
      irr_per_credit: tomanPerCredit * 10,
      shortfall: this.shortfall(customer, credits),
      model: model.json,
      summary: summaryOf(project, order),
      token,
      model_costs: Object.fromEntries(costs),
    }
  }

  /** What somebody lacks for that, and what buying it costs. */
  shortfall(customer: Customer, credits: number): { credits: number; toman: number } | null {
    const missing = Math.ceil(credits - this.credits.available(customer))
    return missing > 0 ? { credits: missing, toman: missing * tomanPerCredit } : null
  }

  creditsFor(project: VideoProject, order: VideoOrder): number {
    return this.#creditsFor(findModel(project.tool, order.model) ?? videoModels[project.tool][0]!, project, order)
  }

  /** Refuses a job whose price isn't the one that the customer was told. */
  accept(customer: Customer, project: VideoProject, order: VideoOrder, token: string): number {
    const told = this.#told.get(token)
    const isSame = told?.customer === customer && told.project === project && isDeepStrictEqual(told.order, order)
    if (!isSame) refusePrice('quote_invalid', 'این هزینه برای تنظیمات دیگری بود؛ هزینهٔ تازه را ببینید.')
    if (this.clock.now() >= told.endsAt || told.credits !== this.creditsFor(project, order)) {
      refusePrice('price_changed', 'هزینهٔ ساخت تغییر کرده است؛ هزینهٔ تازه را ببینید.')
    }
    return told.credits
  }

  #creditsFor({ price }: VideoModel, project: VideoProject, { options }: VideoOrder): number {
    const quality = options.resolution === '720p' || options.quality === 'high' ? 1.5 : 1
    const extras = (options.audio === true ? 2 : 0) + (options.enhance === true ? 3 : 0)
    return Math.ceil(
      (secondsFor(project, options) * price * quality * placesOf(project) + extras) * this.settings.priceFactor,
    )
  }
}

function refusePrice(code: string, message: string): never {
  fail('PRICE_CHANGED', 409, message, { meta: { tool_code: code, error_code: code } })
}

export const secondsFor = ({ source }: Pick<VideoProject, 'source'>, options: Json): number =>
  source?.seconds ?? (Number(options.duration) || 3)

/** How many people are replaced. */
const placesOf = ({ people }: VideoProject) => Math.max(1, people.filter(({ replacement }) => replacement).length)

function summaryOf(project: VideoProject, { options }: VideoOrder): string {
  const seconds = `${Math.round(secondsFor(project, options) * 10) / 10} ثانیه`
  const parts = [seconds, options.resolution, options.audio === true && 'با صدا']
  if (project.tool !== 'generator') parts.push(`${placesOf(project)} نفر`)
  return parts.filter(Boolean).join('، ')
}
