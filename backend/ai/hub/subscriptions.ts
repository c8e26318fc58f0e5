import type { Customer } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'
import type { AiOffer } from './offers.ts'

interface Period {
  plan: AiOffer
  /** Milliseconds, as `clock.now()`. */
  end: number
}

const dayLength = 86_400_000

/** The plans that customers have paid for. They run one after another, the largest first, so that no day of one is lost. */
export class Subscriptions {
  readonly #periods = new Map<Customer, Period[]>()

  constructor(private readonly clock: Clock) {}

  /** The plan in force; when all are over, the last one. */
  current(customer: Customer): Period | undefined {
    return this.#running(customer)[0] ?? this.#periods.get(customer)?.at(-1)
  }

  /** The plans that begin one after another when the one in force ends; `begin` like `end`. */
  next(customer: Customer): (Period & { begin: number })[] {
    const running = this.#running(customer)
    return running.slice(1).map((period, index) => ({ ...period, begin: running[index]!.end }))
  }

  /** Gives in how many days the plan ends now. */
  add(customer: Customer, plan: AiOffer, days: number): number {
    const now = this.clock.now()
    const lengths = new Map<AiOffer, number>()
    let begin = now
    for (const { plan, end } of this.#running(customer)) {
      lengths.set(plan, end - begin)
      begin = end
    }
    lengths.set(plan, (lengths.get(plan) ?? 0) + days * dayLength)
    const periods: Period[] = []
    for (const [plan, length] of [...lengths].sort(([one], [other]) => other.toman - one.toman)) {
      periods.push({ plan, end: (periods.at(-1)?.end ?? now) + length })
    }
    this.#periods.set(customer, periods)
    return (periods.find((period) => period.plan === plan)!.end - now) / dayLength
  }

  /** What buying a plan does to another one that is still running. */
  startNote(customer: Customer, { name, toman }: AiOffer): string | null {
    const running = this.#running(customer).map(({ plan }) => plan)
    const larger = running.findLast((plan) => plan.toman > toman)
    if (larger) {
      return `اشتراک ${larger.name} شما تا پایان دوره‌اش می‌ماند و ${name} پس از آن شروع می‌شود. اعتبار ${name} همین حالا اضافه می‌شود.`
    }
    const smaller = running.find((plan) => plan.toman < toman)
    if (!smaller) return null
    return `روزهای باقی‌ماندهٔ ${smaller.name} پس از ${name} ادامه می‌یابد؛ اعتبار ${smaller.name} تا همان تاریخ قبلی می‌ماند.`
  }

  #running(customer: Customer): Period[] {
    return (this.#periods.get(customer) ?? []).filter(({ end }) => end > this.clock.now())
  }
}
