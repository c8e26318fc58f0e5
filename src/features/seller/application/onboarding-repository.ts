import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { invalidateSellerHub } from '../panel/hub-repository.ts'
import { SellerOnboarding } from './seller-onboarding.ts'

export type OnboardingStep = '' | '/terms' | '/profile' | '/payout-account' | '/documents' | '/identity' | '/submit'

interface OnboardingAnswer {
  readonly onboarding: SellerOnboarding
  readonly message: string | null
}

/** The calls of whoever wants to become a seller. Each answers the whole record again. */
class OnboardingRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchOnboarding(): Promise<SellerOnboarding> {
    return SellerOnboarding.fromJson((await this.api.get('/market/seller/onboarding', asIs)).data)
  }

  /** Without a step, the request is started. */
  async postOnboarding(step: OnboardingStep, body?: JsonMap | FormData): Promise<OnboardingAnswer> {
    const { data, message } = await this.api.post(`/market/seller/onboarding${step}`, asIs, { body })
    return { onboarding: SellerOnboarding.fromJson(data), message }
  }
}

export const onboardingRepositoryProvider = provider(
  'onboardingRepository',
  (ref) => new OnboardingRepository(ref.watch(apiClientProvider)),
)

export const sellerOnboardingProvider = userDataProvider(
  'sellerOnboarding',
  (ref) => ref.watch(onboardingRepositoryProvider).fetchOnboarding(),
  { reloadOn: ['notifications'] },
)

/** After every step that was done. */
export function refreshSellerOnboarding(container: Container) {
  container.invalidate(sellerOnboardingProvider)
  invalidateSellerHub(container)
}
