import type { AnalyticsQueue } from '#core/api/telemetry/analytics.ts'
import type { UpdatePolicy } from '#core/config/app-config.ts'
import { Notifier } from '#core/state/notifier.ts'
import type { Preferences } from '#platform/preferences.ts'

/** Offers a new version once, and each version only once. */
export class SoftUpdatePrompt extends Notifier<{ offered: UpdatePolicy | null }> {
  #wasOffered = false

  constructor(
    private readonly preferences: Preferences,
    private readonly analytics: Pick<AnalyticsQueue, 'track'>,
  ) {
    super({ offered: null })
  }

  async showSoftUpdateBanner(policy: UpdatePolicy) {
    if (!policy.softUpdate || policy.updateUrl === null || this.#wasOffered) return
    this.#wasOffered = true
    const key = `vl.soft_update_seen.${policy.latestVersion}`
    if (this.preferences.get(key) === 'true') return
    await this.preferences.set(key, 'true')
    if (!this.isOpen) return
    this.analytics.track('update_prompt_shown', { outcome: 'soft' })
    this.state = { offered: policy }
  }

  dismiss() {
    this.state = { offered: null }
  }
}
