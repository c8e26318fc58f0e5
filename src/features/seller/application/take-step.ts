import type { JsonMap } from '#core/api/json.ts'
import type { Container } from '#core/state/container.ts'
import { type OnboardingStep, onboardingRepositoryProvider, refreshSellerOnboarding } from './onboarding-repository.ts'

/** Sends a step and has the application shown anew, also after a failure: only the answer may have been lost. */
export const takeStep = (container: Container, step: OnboardingStep, body?: JsonMap | FormData) =>
  container
    .read(onboardingRepositoryProvider)
    .postOnboarding(step, body)
    .finally(() => refreshSellerOnboarding(container))
