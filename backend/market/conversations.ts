/*
 * Keeps the talks between buyers and stores, and finds or starts the one about a given subject.
 * Messages live in a thread, which also gets the functions that word the push and, for a store
 * without an owner, answer in the seller's place. Texts pass through coverContacts on their way
 * into the thread, and a block by either side stops both from writing.
 */
import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { Thread, Threads } from '#backend/core/threads.ts'
import { coverContacts } from './cover-contacts.ts'
import type { MarketOrder } from './market-order.ts'
import type { Product } from './product.ts'
import type { Store } from './store.ts'

export type Side = 'buyer' | 'seller'

interface Subject {
  product?: Product
  order?: MarketOrder
}

/** One for each buyer, store and subject. */
export interface Conversation extends Subject {
  id: string
  buyer: Customer
  store: Store
  thread: Thread
  blockedBy?: Side | undefined
}

/**
 * Used in turn, from the first to the last and round again.
 */
const pretendAnswers = [
  'سلام، وقت به‌خیر. بله، موجود است و همین حالا می‌توانید سفارش بدهید.',
  'برای همهٔ حساب‌هایی که منطقه‌شان با محصول یکی است کار می‌کند.',
  'اگر مشکلی بود همین‌جا بنویسید؛ تا فعال شدن کد کنارتان هستم.',
]

export class Conversations {
  readonly all: Conversation[] = []

  constructor(private readonly threads: Threads) {}

  /** Latest first. */
  of(customer: Customer, side: Side): Conversation[] {
    // Without messages this is an empty text, which puts the conversation at the end of the list.
    const lastAt = ({ thread }: Conversation) => thread.messages.at(-1)?.at ?? ''
    return this.all
      .filter(({ buyer, store }) => (side === 'buyer' ? buyer : store.owner) === customer)
      .sort((a, b) => lastAt(b).localeCompare(lastAt(a)))
  }

  /**
   * Searches only what the customer has on that side, so somebody else's conversation gives the
   * same 404 as an unknown id.
   */
  find(customer: Customer, side: Side, id: string): Conversation {
    return (
      this.of(customer, side).find((conversation) => conversation.id === id) ??
      fail('NOT_FOUND', 404, 'این گفت‌وگو پیدا نشد.')
    )
  }

  /** The conversation about that subject; a new one if there was none. */
  start(buyer: Customer, store: Store, { product, order }: Subject = {}): Conversation {
    // Product and order both count, also when absent: a talk about an order is separate from one
    // about its product, and one without a subject is separate again.
    const isSame = (other: Conversation) =>
      other.buyer === buyer && other.store === store && other.product === product && other.order === order
    const known = this.all.find(isSame)
    if (known) return known
    const conversation: Conversation = {
      id: newId('cnv'),
      buyer,
      store,
      ...(product && { product }),
      ...(order && { order }),
      thread: this.threads.open({
        readers: store.owner ? [buyer, store.owner] : [buyer],
        // Refers to the conversation being built, so it must not be called before threads.open has
        // returned. The route leads to the reader's pages: what the seller writes opens the
        // buyer's messages, and the other way round.
        push: ({ author, body }) => ({
          notification: { title: author === 'seller' ? store.name : (buyer.displayName ?? 'خریدار'), body },
          data: {
            type: 'market.message',
            route: `${author === 'seller' ? '/market/messages' : '/market/seller/messages'}/${conversation.id}`,
          },
        }),
        ...(!store.owner && { answer: () => this.#answerPretended(conversation) }),
      }),
    }
    this.all.push(conversation)
    return conversation
  }

  /**
   * Contacts are covered before the text reaches the thread, so the thread never holds the
   * original wording.
   */
  write(conversation: Conversation, side: Side, from: Customer, body: string): void {
    if (conversation.blockedBy) fail('ACTION_NOT_ALLOWED', 409, 'این گفت‌وگو مسدود شده است.')
    conversation.thread.write({ author: side, from, body: coverContacts(body) })
  }

  /** Whoever blocked it can open it again. */
  setBlocked(conversation: Conversation, side: Side, isBlocked: boolean): void {
    // While one side blocks, the other can neither lift the block nor take it over.
    const { blockedBy } = conversation
    if (blockedBy && blockedBy !== side) fail('ACTION_NOT_ALLOWED', 409, 'طرف مقابل این گفت‌وگو را مسدود کرده است.')
    conversation.blockedBy = isBlocked ? side : undefined
  }

  /**
   * Undefined means no answer, so a pretend seller is silent in a blocked conversation.
   */
  #answerPretended({ thread, blockedBy }: Conversation) {
    if (blockedBy) return undefined
    // Counts the seller's messages so far: after three, 3 % 3 is 0 and the first answer comes
    // again.
    const answered = thread.messages.filter(({ author }) => author === 'seller').length
    return { author: 'seller', body: pretendAnswers[answered % pretendAnswers.length]! }
  }
}
