import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { accountRepositoryProvider, accountSummaryProvider } from '../providers.ts'

interface DisplayNameSheetValues {
  readonly name: string
  readonly saving: boolean
  readonly errorText: string | null
}

export class DisplayNameSheetState extends SendingNotifier<DisplayNameSheetValues> {
  protected override readonly isSheet = true

  constructor(container: Container, displayName: string | null) {
    super(container, { name: displayName ?? '', saving: false, errorText: null })
    // An emptied field is no draft: saved by mistake, it would take the name away.
    this.keepDraft('account/name', ({ name }) => (name.trim() ? { name } : {}))
  }

  setName(name: string) {
    this.update({ name, errorText: null })
  }

  /** An empty name takes the present one away. */
  save(close: () => void): Promise<void> {
    this.update({ errorText: null })
    const account = this.container.read(accountRepositoryProvider)
    // Also after a refusal: the name may have been locked meanwhile.
    const reload = () => this.container.invalidate(accountSummaryProvider)
    const name = this.state.name.trim() || null
    const isSaved = async () => (await this.container.reload(accountSummaryProvider)).customer.displayName === name
    return this.send('saving', () => unlessDone(account.updateDisplayName(name), isSaved).finally(reload), {
      endsDraft: true,
      onDone: () => close(),
      onRefused: (refusal) => {
        const message = refusal.fieldMessage('display_name') ?? refusal.message
        this.update({ errorText: message.trim() || 'ذخیره نشد؛ دوباره تلاش کنید.' })
      },
    })
  }
}
