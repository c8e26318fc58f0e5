import { preferencesProvider } from '#core/api/providers.ts'
import { Notifier, notifierProvider } from '#core/state/notifier.ts'
import type { Preferences } from '#platform/preferences.ts'

const key = 'vl.pending_referral'

/** The invite code that the next sign-in sends along. */
class PendingReferralNotifier extends Notifier<string | null> {
  constructor(private readonly preferences: Preferences) {
    super(preferences.get(key))
  }

  /** Keeps a code in place of any earlier one; what cannot be a code changes nothing. */
  async savePendingReferralCode(text: string) {
    const code = text.trim().toUpperCase()
    if (!/^[A-Z0-9]{4,16}$/.test(code)) return
    this.state = code
    await this.preferences.set(key, code)
  }

  async clear() {
    this.state = null
    await this.preferences.remove(key)
  }
}

export const pendingReferralProvider = notifierProvider(
  'pendingReferral',
  (ref) => new PendingReferralNotifier(ref.watch(preferencesProvider)),
)
