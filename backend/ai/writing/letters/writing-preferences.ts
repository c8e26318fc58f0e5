import type { Hono } from 'hono'
import { z } from 'zod'
import type { Customer } from '#backend/core/accounts.ts'
import { ok } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { readBody } from '#backend/core/read.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'

const texts = (longest: number) => z.record(z.string(), z.string().max(longest).nullable())

const shape = {
  default_language: z.string().nullable(),
  default_tone: z.string().nullable(),
  default_length: z.string().nullable(),
  signature: texts(400),
  business_signature: texts(400),
  preferred_greeting: texts(120),
  preferred_closing: texts(120),
}

type Preferences = z.output<z.ZodObject<typeof shape>>

const none: Preferences = {
  default_language: null,
  default_tone: null,
  default_length: null,
  signature: {},
  business_signature: {},
  preferred_greeting: {},
  preferred_closing: {},
}

const sample: Preferences = {
  ...none,
  default_tone: 'formal',
  signature: { fa: 'نیلوفر رستمی\n۰۹۱۲۱۲۳۴۵۶۷', en: 'Niloufar Rostami', ar: 'نیلوفر رستمی' },
  business_signature: { fa: 'نیلوفر رستمی\nمدیر فروش قهوهٔ رستمی', ar: 'قهوة رستمي' },
}

/** How customers want to be greeted, named and signed for, in each language. */
export class WritingPreferences {
  readonly #all = new Map<Customer, Preferences>()

  of(customer: Customer): Preferences {
    return this.#all.get(customer) ?? (customer.mobile === sampleMobile ? sample : none)
  }

  /** Takes the place of all there was. */
  store(customer: Customer, preferences: Preferences): void {
    this.#all.set(customer, preferences)
  }
}

export function preferenceRoutes(preferences: WritingPreferences): Hono<ApiEnv> {
  const routes = newRoutes()
  routes.get('/ai/writing-preferences', signedIn, (c) => ok(c, { preferences: preferences.of(c.var.customer) }))
  routes.patch('/ai/writing-preferences', signedIn, async (c) => {
    preferences.store(c.var.customer, await readBody(c, shape))
    return ok(c, { preferences: preferences.of(c.var.customer) })
  })
  return routes
}
