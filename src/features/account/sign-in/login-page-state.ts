import type { ApiException } from '#core/api/api-exception.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { normalizeDigits } from '#ui/format/digits.ts'
import { authRepositoryProvider } from '../providers.ts'
import { isValidIranianMobile, normalizedMobileInput } from './mobile-number.ts'
import { type RateLimitCooldown, rateLimitCooldownFrom } from './rate-limit-cooldown.ts'
import { showReusedCodeToast } from './reused-code-toast.ts'

export const numberDraft = 'login'

interface LoginPageValues {
  readonly mobile: string
  readonly policyAccepted: boolean
  readonly busy: boolean
  readonly errorText: string | null
  /** Stays after its end, to say that codes can be had again. */
  readonly cooldown: RateLimitCooldown | null
}

/** Asks for a mobile number and has a code sent to it. */
export class LoginPageState extends SendingNotifier<LoginPageValues> {
  constructor(
    container: Container,
    private readonly navigator: Navigator,
    private readonly redirect: string | undefined,
  ) {
    super(container, { mobile: '', policyAccepted: false, busy: false, errorText: null, cooldown: null })
    // Cheap phones end the application while its user reads the message with the code.
    this.keepDraft(numberDraft, ({ mobile }) => ({ mobile }))
  }

  setMobile(mobile: string) {
    this.update({ mobile, errorText: null })
  }

  setPolicyAccepted(policyAccepted: boolean) {
    this.update({ policyAccepted, errorText: null })
  }

  async submit() {
    const { mobile, policyAccepted } = this.state
    if (!isValidIranianMobile(mobile)) return this.#refuse('شمارهٔ موبایل را درست وارد کنید (مثلاً 09121234567).')
    if (!policyAccepted) return this.#refuse('برای ادامه، قوانین و حریم خصوصی را بپذیرید.')
    if (isCoolingDown(this.state)) return
    this.update({ errorText: null, cooldown: null })
    const repository = this.container.read(authRepositoryProvider)
    await this.send('busy', () => repository.requestCode(normalizeDigits(mobile.trim())), {
      onDone: (challenge) => {
        if (challenge.codeReused) showReusedCodeToast()
        void this.navigator.push('/login/code', [challenge, this.redirect])
      },
      onRefused: (refusal) => this.#showRefusal(refusal, normalizedMobileInput(mobile)),
    })
  }

  #refuse(errorText: string) {
    this.update({ errorText })
  }

  #showRefusal(refusal: ApiException, mobile: string) {
    const cooldown = rateLimitCooldownFrom(refusal, mobile)
    if (cooldown) return this.update({ cooldown })
    const ofField = refusal.fieldMessage('mobile') ?? refusal.fieldMessage('policy_acceptance')
    this.#refuse(ofField ?? refusal.message)
  }
}

/** Whether the typed number has to wait for its next code. */
export function isCoolingDown({ cooldown, mobile }: LoginPageValues): boolean {
  return cooldown !== null && !cooldown.hasExpired && cooldown.appliesTo(normalizedMobileInput(mobile))
}
