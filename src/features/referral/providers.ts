import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { ReferralRepository } from './referral-repository.ts'

export const referralRepositoryProvider = provider(
  'referralRepository',
  (ref) => new ReferralRepository(ref.watch(apiClientProvider)),
)

export const referralSummaryProvider = userDataProvider(
  'referralSummary',
  (ref) => ref.watch(referralRepositoryProvider).fetchSummary(),
  { reloadOn: ['wallet'] },
)

export const referralInviteesProvider = userDataProvider(
  'referralInvitees',
  (ref) => ref.watch(referralRepositoryProvider).fetchInvitees(),
  { reloadOn: ['wallet'] },
)

export const referralCommissionsProvider = userDataProvider(
  'referralCommissions',
  (ref) => ref.watch(referralRepositoryProvider).fetchCommissions(),
  { reloadOn: ['wallet'] },
)

/** Loads all of the referral page again; completes when the summary has come or failed. */
export async function refreshReferralPage(container: Container) {
  container.invalidate(referralInviteesProvider)
  container.invalidate(referralCommissionsProvider)
  await container.reload(referralSummaryProvider).catch(() => {})
}
