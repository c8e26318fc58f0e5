/*
 * Fills the sample customer's history with virtual numbers that have already run their course.
 * Each entry of the table becomes a past order first, and then an activation that holds that
 * order, so the two must be made in this sequence. The stage, the codes received and the withheld
 * flag decide together whether the money went back.
 */
import { addPastOrders, day, type PastOrder } from '#backend/core/past-orders.ts'
import type { Backend } from '#backend/parts.ts'
import {
  type Activation,
  type Activations,
  lifeSeconds,
  newMessage,
  newPhoneNumber,
  numberActions,
  numberTitle,
} from './activations.ts'
import { findOffer, type Offer } from './number-catalog.ts'

interface PastNumber {
  offer: Offer
  hoursAgo: number
  stage: Activation['stage']
  codes?: number
  isWithheld?: boolean
}

/** One for each way to end, and one whose order is under review. */
const pastNumbers: Record<string, PastNumber> = {
  'vn-completed': { offer: findOffer('telegram', 'US'), hoursAgo: 14 * day, stage: 'completed', codes: 2 },
  'vn-expired': { offer: findOffer('google', 'EE'), hoursAgo: 15 * day, stage: 'expired', codes: 1 },
  'vn-unused': { offer: findOffer('instagram', 'CO'), hoursAgo: 17 * day, stage: 'expired' },
  'vn-cancelled': { offer: findOffer('whatsapp', 'GB'), hoursAgo: 19 * day, stage: 'cancelled' },
  'vn-not-issued': { offer: findOffer('discord', 'PE'), hoursAgo: 23 * day, stage: 'not_issued' },
  'vn-withheld': { offer: findOffer('openai', 'RO'), hoursAgo: 13 * day, stage: 'waiting_sms', isWithheld: true },
}

/** Numbers that the sample customer has had, with their orders. */
export function addSampleNumbers(backend: Backend, activations: Activations) {
  for (const [id, past] of Object.entries(pastNumbers)) {
    const { offer, hoursAgo, stage, codes = 0, isWithheld = false } = past
    // Money goes back only if no code came and the order isn't withheld. "vn-unused" is therefore
    // refunded, while "vn-expired" got one code and its order counts as completed although its
    // stage is "expired".
    const isRefunded = codes === 0 && !isWithheld
    const [order] = addPastOrders(backend, [orderOf(id, past, isRefunded)])
    // Counts seconds from the moment of the order, not from now: the two messages of
    // "vn-completed" come 180 and 240 seconds after it.
    const at = (seconds: number) => backend.clock.iso(seconds - hoursAgo * 3600)
    // The codes belong to the activation's messages, so the order itself lists no deliveries.
    order!.deliveries = []
    activations.add({
      id,
      order: order!,
      offer,
      stage,
      phoneNumber: stage === 'not_issued' ? null : newPhoneNumber(offer.country.dialCode),
      expiresAt: at(lifeSeconds),
      messages: Array.from({ length: codes }, (_, index) => newMessage(offer, at(180 + index * 60))),
      refund: isRefunded ? 'settled' : null,
      isWithheld,
    })
  }
}

function orderOf(id: string, { offer, hoursAgo, isWithheld }: PastNumber, isRefunded: boolean): PastOrder {
  const { price } = offer
  return {
    family: 'virtual_number',
    title: numberTitle(offer),
    price,
    hoursAgo,
    status: isWithheld ? 'under_review' : isRefunded ? 'refunded' : 'completed',
    ...(isRefunded && { refund: price }),
    // A function, because the order's id is only known once the past order is made.
    extra: (orderId) => numberActions(id, orderId),
  }
}
