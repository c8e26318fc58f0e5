import { Broadcast } from './broadcast.ts'

export type ChangeScope =
  'all' | 'order' | 'wallet' | 'ai' | 'sale' | 'virtual_number' | 'vps' | 'support' | 'notifications'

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
}
