import { Broadcast } from './broadcast.ts'
import { type JsonMap, readStringField, readStringOrNull } from './json.ts'

/** "notifications" comes with every push message, whatever it is about. */
export type ChangeScope =
  'all' | 'order' | 'wallet' | 'ai' | 'sale' | 'virtual_number' | 'vps' | 'support' | 'notifications'

/** What may have moved money in the wallet: messages about orders, sales and payouts don't say whether they did. */
export const walletScopes: readonly ChangeScope[] = ['wallet', 'notifications']

/** Something changed that other pages may show. */
export class ChangeEvent {
  constructor(
    readonly scope: ChangeScope,
    readonly subjectId: string | null = null,
  ) {}

  /** Whether it concerns what shows this scope, or only this one subject of it. */
  matches(scope: ChangeScope, subjectId?: string): boolean {
    if (this.scope === 'all') return true
    if (this.scope !== scope) return false
    return !subjectId || !this.subjectId || this.subjectId === subjectId
  }
}

/** Tells the whole application what has changed. */
export class AppEventBus extends Broadcast<ChangeEvent> {
  /** Listens to some scopes only; gives the function that ends it. */
  follow(scopes: readonly ChangeScope[], reaction: (event: ChangeEvent) => void, subjectId?: string): () => void {
    return this.listen((event) => {
      if (scopes.some((scope) => event.matches(scope, subjectId))) reaction(event)
    })
  }

  /** Tells what a push message says has changed on the server. */
  emitForPush(data: JsonMap) {
    const type = readStringField(data, 'type')
    const emitFor = (scope: ChangeScope, idKey: string) => {
      const id = readStringOrNull(data, idKey)
      if (id !== null) this.emit(new ChangeEvent(scope, id))
      return id !== null
    }
    emitFor('order', 'order_id')
    if (type.startsWith('virtual_number')) this.emit(new ChangeEvent('virtual_number'))
    emitFor('vps', 'vps_id')
    if (type.startsWith('ticket')) this.emit(new ChangeEvent('support'))
    if (!emitFor('sale', 'sale_id') && type.includes('sale')) this.emit(new ChangeEvent('sale'))
    if (type.startsWith('commerce.refund') || type.startsWith('referral')) this.emit(new ChangeEvent('wallet'))
    this.emit(new ChangeEvent('notifications'))
  }
}
