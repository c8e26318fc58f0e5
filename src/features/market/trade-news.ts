import type { ChangeScope } from '#core/api/event-bus.ts'

/** What a trade loads again on. Push messages about the market need not name an order: then they are only told of as news. */
export const tradeNews: readonly ChangeScope[] = ['order', 'notifications']
