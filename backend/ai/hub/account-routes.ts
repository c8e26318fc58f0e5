/*
 * Shows customers their AI credits, subscription and offers, gives the welcome bonus once, and
 * takes orders for credit packages and plans. Both kinds of order go through one helper, which
 * passes a callback on to the orders; credits and subscription periods are added in that callback,
 * not when the order is made. Subscriptions and claimed bonuses live in memory, created anew by
 * each call of accountRoutes and shared by its routes.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { fail, type Json, ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { orderJson } from '#backend/core/order-json.ts'
import { delivered } from '#backend/core/orders.ts'
import { readBody } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { type AiOffer, creditPackages, freePlan, plans } from './offers.ts'
import { reasoningSettings } from './reasoning-settings.ts'
import { Subscriptions } from './subscriptions.ts'

/**
 * Every plan is sold for this length, whichever is chosen.
 */
const periodDays = 30

/** What the user has, can buy and may do with the AI. */
export function accountRoutes({ clock, credits, idempotent, orders }: Backend): Hono<ApiEnv> {
  const routes = newRoutes()
  const subscriptions = new Subscriptions(clock)
  // A set compares objects by identity, so a customer counts as welcomed only while the same
  // object stands for them.
  const welcomed = new Set<Customer>()

  const subscriptionJson = (customer: Customer): Json | null => {
    const subscription = subscriptions.current(customer)
    if (!subscription) return null
    const { plan, end } = subscription
    // At the very millisecond of its end a subscription already counts as expired.
    const isActive = end > clock.now()
    const status = isActive ? 'active' : 'expired'
    const period_end = new Date(end).toISOString()
    return { plan: plan.name, plan_key: plan.key, status, entitled: isActive, period_end, ends_at: null }
  }

  // Periods still to come entitle to nothing yet, so they are listed apart from the current one.
  const nextSubscriptionsJson = (customer: Customer): Json[] =>
    subscriptions.next(customer).map(({ plan, begin, end }) => ({
      plan: plan.name,
      plan_key: plan.key,
      status: 'scheduled',
      entitled: false,
      starts_at: new Date(begin).toISOString(),
      period_end: new Date(end).toISOString(),
    }))

  routes.get('/ai/overview', signedIn, (c) => {
    const { customer } = c.var
    return ok(c, {
      credits: credits.json(customer),
      subscription: subscriptionJson(customer),
      next_subscriptions: nextSubscriptionsJson(customer),
      plans: plans.map((plan) => ({ ...plan.json, start_note: subscriptions.startNote(customer, plan) })),
      packages: creditPackages.map((offer) => offer.json),
      features: { attachments: true, voice: true, web_research: true, reasoning: true, live_voice: true },
      defaults: { selection: 'mode:auto', max_prompt_characters: 12_000 },
      reasoning: reasoningSettings,
      welcome_bonus: { available: !welcomed.has(customer), credits: freePlan.credits, credits_label: freePlan.label },
      free_plan: freePlan.json,
      all_models_note: 'همهٔ مدل‌ها با هر نوع اعتبار در دسترس است؛ مدل‌های قوی‌تر اعتبار بیشتری مصرف می‌کنند.',
    })
  })

  routes.post('/ai/welcome-bonus/claim', signedIn, (c) => {
    const { customer } = c.var
    if (welcomed.has(customer)) fail('ACTION_NOT_ALLOWED', 409, 'اعتبار هدیه را پیش‌تر دریافت کرده‌اید.')
    // Nothing is awaited between the check and this line, so two claims at the same time can't
    // both get through.
    welcomed.add(customer)
    credits.add(customer, 'promotional', freePlan.amount, { days: freePlan.days })
    return ok(c, {}, { message: `${freePlan.label} اعتبار هدیه به حساب شما اضافه شد.` })
  })

  /** What was bought is there as soon as it is paid for. */
  const order = (customer: Customer, title: string, { key, name, toman }: AiOffer, onPaid: () => void) =>
    orders.create(customer, {
      family: 'ai',
      onlyOnce: `${title} ${key}`,
      title,
      items: [{ title: name, subtotal: toman }],
      onPaid,
      // This only tells the customer what happened; the credits themselves come from onPaid.
      deliver: () => [delivered({ product: name, instruction: 'به حساب هوش مصنوعی شما اضافه شد.' })],
    })

  // Searches only the list it is given, so a plan's key sent as a package is refused with 409
  // unless a package has the same key.
  const findOffer = (offers: readonly AiOffer[], key: string) =>
    offers.find((offer) => offer.key === key) ??
    fail('PRODUCT_UNAVAILABLE', 409, 'این مورد دیگر فروخته نمی‌شود؛ مورد دیگری انتخاب کنید.')

  routes.post('/ai/credits', signedIn, idempotent, async (c) => {
    const { package: key } = await readBody(c, { package: z.string() })
    const { customer } = c.var
    const offer = findOffer(creditPackages, key)
    // The callback keeps the offer found now, so what is added upon payment is what was ordered.
    const made = order(customer, 'اعتبار هوش مصنوعی', offer, () => credits.add(customer, 'purchased', offer.credits))
    return ok(c, { order: orderJson(made) })
  })

  routes.post('/ai/subscriptions', signedIn, idempotent, async (c) => {
    const { plan: key } = await readBody(c, { plan: z.string() })
    const { customer } = c.var
    const plan = findOffer(plans, key)
    const made = order(customer, 'اشتراک هوش مصنوعی', plan, () => {
      // The inner call runs first: it enters the period, and the days it returns set how long the
      // plan's credits last. An unpaid order therefore changes neither the subscription nor the
      // credits.
      credits.add(customer, 'subscription', plan.credits, { days: subscriptions.add(customer, plan, periodDays) })
    })
    return ok(c, { order: orderJson(made) })
  })

  return routes
}
