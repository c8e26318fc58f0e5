import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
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
    const isDone = async () => !(await repository.fetchOverview()).welcomeBonus.available
    const claim = () => unlessDone(repository.claimWelcomeBonus(), isDone)
    // A refusal can mean that the credits are there already.
    const call = () => claim().finally(() => reloadAiCredits(this.container))
    return this.send('busy', call, {
      onDone: (message) => showToast(message || copyText('اعتبار هدیه به حساب شما اضافه شد.'), 'success'),
    })
  }
}
