import { Broadcast } from '#core/api/broadcast.ts'
import { provider } from '#core/state/providers.ts'
import { type SharedItem, type SharedItems, sharedItems } from '#platform/shared-items.ts'
import type { SharedContentIntent } from './shared-content.ts'

/** Few starts bring anything, and none should wait for what reads it. */
async function intentOf(items: readonly SharedItem[]): Promise<SharedContentIntent | undefined> {
  if (items.length === 0) return undefined
  const { sharedContentIntentOf } = await import('./shared-content.ts')
  return sharedContentIntentOf(items)
}

/** Turns what other applications share into intents. */
class ShareIntake {
  /** What is shared while the application runs. */
  readonly intents = new Broadcast<SharedContentIntent>()
  #isStarted = false
  #stop = () => {}

  constructor(private readonly items: SharedItems) {}

  /** What started the application, for the first caller. Later shares are told from then on. */
  async readInitial(): Promise<SharedContentIntent | undefined> {
    if (this.#isStarted) return undefined
    this.#isStarted = true
    try {
      this.#stop = this.items.listen(async (items) => {
        const intent = await intentOf(items)
        if (intent) this.intents.emit(intent)
      })
      const intent = await intentOf(await this.items.readInitial())
      await this.items.forgetInitial()
      return intent
    } catch {
      return undefined
    }
  }

  close() {
    this.#stop()
  }
}

export const sharedItemsProvider = provider<SharedItems>('sharedItems', () => sharedItems)

export const shareIntakeProvider = provider('shareIntake', (ref) => {
  const intake = new ShareIntake(ref.watch(sharedItemsProvider))
  ref.onDispose(() => intake.close())
  return intake
})
