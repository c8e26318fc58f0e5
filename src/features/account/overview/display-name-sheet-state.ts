import { ApiException } from '#core/api/api-exception.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { accountRepositoryProvider, accountSummaryProvider } from '../providers.ts'

interface DisplayNameSheetValues {
  readonly name: string
  readonly saving: boolean
  readonly errorText: string | null
}

export class DisplayNameSheetState extends Notifier<DisplayNameSheetValues> {
  constructor(
    private readonly container: Container,
    displayName: string | null,
  ) {
    super({ name: displayName ?? '', saving: false, errorText: null })
  }

  setName(name: string) {
    this.update({ name })
  }

  /** An empty name takes the present one away. */
  async save(close: () => void) {
    if (this.state.saving) return
    this.update({ saving: true, errorText: null })
    try {
      await this.container.read(accountRepositoryProvider).updateDisplayName(this.state.name.trim() || null)
      if (this.isOpen) close()
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      const message = failure.fieldMessage('display_name') ?? failure.message
      this.update({ errorText: message.trim() || 'ذخیره نشد؛ دوباره تلاش کنید.' })
    } finally {
      this.update({ saving: false })
      // Also after a refusal: the name may have been locked meanwhile.
      this.container.invalidate(accountSummaryProvider)
    }
  }
}
