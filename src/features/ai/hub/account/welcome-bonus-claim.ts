import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { aiRepositoryProvider, reloadAiCredits } from './providers.ts'

/** The button that fetches a new user's free credits: `useNotifier(() => new WelcomeBonusClaim(container))`. */
export class WelcomeBonusClaim extends SendingNotifier<{ readonly busy: boolean }> {
  constructor(container: Container) {
    super(container, { busy: false })
  }

  claimWelcomeBonus(): Promise<void> {
    const repository = this.container.read(aiRepositoryProvider)
    // A refusal can mean that the credits are there already.
    const call = () => repository.claimWelcomeBonus().finally(() => reloadAiCredits(this.container))
    return this.send('busy', call, {
      onDone: (message) => showToast(message || copyText('اعتبار هدیه به حساب شما اضافه شد.'), 'success'),
    })
  }
}
