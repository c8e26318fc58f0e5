import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { type OnboardingStep, onboardingRepositoryProvider, refreshSellerOnboarding } from './onboarding-repository.ts'
import type { OnboardingSeller, SellerOnboarding } from './seller-onboarding.ts'

/** What the form of a step gets. */
export interface StepFormProps {
  onboarding: SellerOnboarding
  seller: OnboardingSeller
  /** With the server's words, or with an empty text. */
  close: (message: string) => void
}

/** Sends a step and has the application shown anew, also after a failure: only the answer may have been lost. */
export const takeStep = (container: Container, step: OnboardingStep, body?: JsonMap | FormData) =>
  container
    .read(onboardingRepositoryProvider)
    .postOnboarding(step, body)
    .finally(() => refreshSellerOnboarding(container))
