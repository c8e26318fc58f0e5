/*
 * Writes conversations and disputes as JSON from the point of view of one reader. A conversation
 * is seen from a side, buyer or seller, which settles whose messages are "mine", who the other
 * party is and what is unread; a dispute is given the reading customer instead. Each has a summary
 * for lists and a full form that builds on it by adding the messages, and both share one message
 * writer.
 */
import type { Customer } from '#backend/core/accounts.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Message } from '#backend/core/threads.ts'
import type { Conversation, Side } from './conversations.ts'
import { hasCovered } from './cover-contacts.ts'
import type { Dispute } from './market-order.ts'
import { toman } from './toman.ts'

/**
 * Takes the reader first and returns a writer for map. The id is the place in the thread counted
 * from 1, so the index must be that of the whole thread, not of a shortened list.
 */
const messageJson =
  (reader: Customer) =>
  (message: Message, index: number): Json => ({
    id: index + 1,
    author: message.author,
    mine: message.from === reader,
    body: message.body,
    at: message.at,
  })

/** For a list: with the last message only. */
export function conversationSummaryJson(conversation: Conversation, side: Side): Json {
  const { id, buyer, store, product, order, thread, blockedBy } = conversation
  // A conversation without a product of its own shows the one its order is for, and null if it has
  // neither.
  const subject = product ?? order?.offer.product
  const withBuyer = { name: buyer.displayName ?? 'خریدار وارنلو' }
  return {
    id,
    side,
    with: side === 'seller' ? withBuyer : { name: store.name, slug: store.slug, avatar: store.avatar ?? null },
    product: subject ? { title: subject.title, slug: subject.slug, image: subject.image } : null,
    unread: thread.unread(side === 'buyer' ? buyer : store.owner!),
    blocked: blockedBy !== undefined,
    blocked_by_me: blockedBy === side,
    last_message_at: thread.messages.at(-1)?.at ?? null,
    messages: messagesJson(conversation, side).slice(-1),
  }
}

/**
 * The messages must come after the spread, as they replace the summary's single last one.
 */
export const conversationJson = (conversation: Conversation, side: Side): Json => ({
  ...conversationSummaryJson(conversation, side),
  messages: messagesJson(conversation, side),
})

function messagesJson({ buyer, store, thread }: Conversation, side: Side): Json[] {
  // Reading as the seller needs a store with an owner; the assertion does not check it.
  const write = messageJson(side === 'buyer' ? buyer : store.owner!)
  return thread.messages.map((message, index) => ({ ...write(message, index), masked: hasCovered(message.body) }))
}

/**
 * Every dispute status needs a label here, because the summary looks it up by key.
 */
const disputeStatuses = {
  open: 'در حال بررسی',
  refunded: 'بسته شد؛ مبلغ برگشت',
  replaced: 'بسته شد؛ کد جایگزین شد',
}

/**
 * Any reader other than the order's buyer is written as the seller. The amount covers the disputed
 * units alone: one unit out of an order of two counts its unit price once.
 */
export function disputeSummaryJson({ id, order, reason, units, ...dispute }: Dispute, reader: Customer): Json {
  const { status, sellerDeadline, createdAt } = dispute
  return {
    id,
    order: order.id,
    reason,
    status: { key: status, label: disputeStatuses[status], open: status === 'open' },
    party: order.buyer === reader ? 'buyer' : 'seller',
    amount: toman(units.length * order.unitPrice),
    seller_deadline_at: sellerDeadline,
    created_at: createdAt,
  }
}

/**
 * Unlike in conversations, messages here carry their files, each with an address made from its id,
 * and no masked flag.
 */
export const disputeJson = (dispute: Dispute, reader: Customer): Json => {
  const write = messageJson(reader)
  return {
    ...disputeSummaryJson(dispute, reader),
    messages: dispute.thread.messages.map((message, index) => ({
      ...write(message, index),
      files: message.files.map(({ id, type }) => ({ id, mime: type, url: `/api/v1/market/files/${id}` })),
    })),
  }
}
