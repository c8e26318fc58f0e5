/*
 * Works out what a build costs and shapes that for the client. The same priceOf serves the quote
 * and the later order, so both follow one rule: the expected price is what a finished build
 * charges, and the higher maximum is what the customer agrees to.
 */
import { fail, type Json } from '#backend/core/answers.ts'
import { type Credits, creditLabel } from '#backend/core/credits.ts'
import type { Owner } from '#backend/core/owner.ts'
import { findSystem, profiles } from '../ivr-options.ts'
import type { ProjectContent } from '../projects.ts'
import { messagesOf, type Prompts } from './prompts.ts'

/**
 * Only for the amount shown in toman; the price itself is worked out in credits.
 */
const tomanForCredit = 230

/** What a build costs now. Sentences that were spoken lately cost nothing again. */
export function priceOf(prompts: Prompts, owner: Owner, content: ProjectContent) {
  const messages = messagesOf(content).length
  if (messages === 0) fail('VALIDATION_FAILED', 422, 'هنوز متن هیچ پیامی نوشته نشده است.')
  const { all, kept } = prompts.count(owner, content)
  // One credit for each message and two for each sentence not kept: 3 messages with 10 sentences,
  // 4 of them kept, make 3 + 6 * 2 = 15, and at most 18.
  const expected = messages + (all - kept) * 2
  return { messages, fresh: all - kept, kept, expected, most: Math.ceil(expected * 1.2) }
}

export function quoteJson(
  { messages, fresh, kept, expected, most }: ReturnType<typeof priceOf>,
  { credits, owner, system }: { credits: Credits; owner: Owner; system: string },
): Json {
  // Needs an owner with a customer.
  const available = credits.available(owner.customer!)
  return {
    credits_expected: String(expected),
    credits_maximum: String(most),
    accepted_credits: most.toFixed(4),
    toman_expected: expected * tomanForCredit,
    lines_new: fresh,
    lines_reused: kept,
    messages,
    profiles: findSystem(system).profiles.map((key) => ({ key, label: profiles[key] })),
    available_credits: creditLabel(available),
    enough_credit: available >= most,
    estimate_seconds: 5 + fresh * 2,
    note: 'اگر تا یک روز دیگر دوباره بسازید، جمله‌هایی که عوض نشده‌اند هزینه‌ای ندارند.',
  }
}
