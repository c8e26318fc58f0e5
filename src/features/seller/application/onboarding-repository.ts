/*
 * Reads the onboarding record and posts the steps that change it. Both calls parse their answer
 * with readOnboarding, so the answer to a step has the same shape as a fetched record. Screens
 * watch sellerOnboardingProvider, and refreshSellerOnboarding invalidates it together with the
 * seller hub, so that neither goes on showing the state before the step.
 */
import type { ApiClient } from '#core/api/client.ts'
import type { JsonMap } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { invalidateSellerHub } from '../panel/hub-repository.ts'
import { SellerOnboarding } from './seller-onboarding.ts'

/**
 * Each value is the end of the path that postOnboarding calls: "/terms" gives
 * /market/seller/onboarding/terms, and the empty one gives the base path. The leading slash
 * belongs to the value, as nothing adds it later.
 */
export type OnboardingStep = '' | '/terms' | '/profile' | '/payout-account' | '/documents' | '/identity' | '/submit'

interface OnboardingAnswer {
  readonly onboarding: SellerOnboarding
  readonly message: string | null
}

/** The calls of whoever wants to become a seller. Each answers the whole record again. */
class OnboardingRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchOnboarding(): Promise<SellerOnboarding> {
    return (await this.api.get('/market/seller/onboarding', readOnboarding)).data
  }

  /** Without a step, the request is started. */
  async postOnboarding(step: OnboardingStep, body?: JsonMap | FormData): Promise<OnboardingAnswer> {
    const { data, message } = await this.api.post(`/market/seller/onboarding${step}`, readOnboarding, { body })
    return { onboarding: data, message }
  }
}

const readOnboarding = (data: JsonMap) => SellerOnboarding.fromJson(requireData(data))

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
