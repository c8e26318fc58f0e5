import type { JsonMap } from '#core/api/json.ts'
import { unlessDone } from '#core/api/unless-done.ts'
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

/** How the application shows that a step was taken; the others can be taken again. */
const outcomes: Partial<Record<OnboardingStep, (now: SellerOnboarding) => boolean>> = {
  '': ({ seller }) => seller !== null,
  '/terms': ({ termsAccepted }) => termsAccepted,
  '/submit': ({ seller }) => seller?.editable === false,
}

/** Sends a step and has the application shown anew, also after a failure: only the answer may have been lost. */
export async function takeStep(container: Container, step: OnboardingStep, body?: JsonMap | FormData) {
  const repository = container.read(onboardingRepositoryProvider)
  let seen: SellerOnboarding | undefined
  const isTaken = async () => {
    seen = await repository.fetchOnboarding()
    return outcomes[step]?.(seen) ?? false
  }
  const answer = await unlessDone(repository.postOnboarding(step, body), isTaken).finally(() =>
    refreshSellerOnboarding(container),
  )
  return answer ?? { onboarding: seen!, message: null }
}
