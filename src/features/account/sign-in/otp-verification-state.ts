import { ApiException } from '#core/api/api-exception.ts'
import { type Cooldown, remainingSeconds } from '#core/api/countdown.ts'
import { analyticsProvider, authStateProvider, draftsProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { haptics } from '#platform/haptics.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { pendingReferralProvider } from '../pending-referral.ts'
import { authRepositoryProvider } from '../providers.ts'
import { closeSignIn, navigateAfterSignIn } from './after-sign-in.ts'
import { numberDraft } from './login-page-state.ts'
import { subscriberNumber } from './mobile-number.ts'
import type { OtpChallenge } from './otp-challenge.ts'
import { rateLimitCooldownFrom } from './rate-limit-cooldown.ts'
import { showReusedCodeToast } from './reused-code-toast.ts'

export interface OtpVerificationInput {
  readonly challenge: OtpChallenge
  readonly redirect?: string
}

interface OtpVerificationValues {
  readonly challenge: OtpChallenge
  readonly code: string
  /** A verification runs. */
  readonly busy: boolean
  readonly isResending: boolean
  readonly errorText: string | null
  /** Until when no other code can be asked for. */
  readonly resendPause: Cooldown
}

const inSeconds = (seconds: number): Cooldown => ({ until: new Date(Date.now() + seconds * 1000) })

/** Checks the code that the user enters, and signs them in. */
export class OtpVerificationState extends Notifier<OtpVerificationValues> {
  readonly #redirect: string | undefined
  /** The server may have taken a code without our knowing. */
  #lostAnswer = false
  /** The server knows the sign-in no more: another phone has used the code, or it came too late. */
  #isOver = false

  constructor(
    private readonly container: Container,
    private readonly navigator: Navigator,
    { challenge, redirect }: OtpVerificationInput,
  ) {
    const resendPause = inSeconds(challenge.resendAfterSeconds)
    super({ challenge, code: '', busy: false, isResending: false, errorText: null, resendPause })
    this.#redirect = redirect
  }

  setCode(code: string) {
    this.update({ code })
  }

  async verify() {
    if (this.state.busy) return
    this.update({ busy: true, errorText: null })
    try {
      await this.#signIn()
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      await this.#showRefusal(failure)
    } finally {
      this.update({ busy: false })
    }
  }

  async #showRefusal(failure: ApiException) {
    const errorText = failure.fieldMessage('code') ?? failure.message
    if (failure.isUnanswered) {
      this.#lostAnswer = true
      return this.update({ errorText })
    }
    this.update({ code: '', errorText })
    if (failure.kind !== 'OTP_EXPIRED') return
    this.#isOver = true
    this.#warn('این کد دیگر معتبر نیست. کد جدید بگیرید.')
    // It was right, only its answer never came: nobody should wait for that, or type the number again.
    if (this.#lostAnswer) await this.#requestCode()
  }

  async #signIn() {
    const { container, navigator } = this
    const { challenge, code } = this.state
    const referralCode = container.read(pendingReferralProvider)
    const repository = container.read(authRepositoryProvider)
    const { isNewCustomer } = await repository.verifyCode(challenge.challenge, code, referralCode)
    await container.read(pendingReferralProvider.notifier).clear()
    container.read(analyticsProvider).track(isNewCustomer ? 'sign_up_completed' : 'login_completed')
    haptics.mediumImpact()
    container.read(draftsProvider).open(numberDraft).keep(undefined)
    // Who has only gone back to the number arrives too. That page closes first: it would send a signed-in user home.
    const isAtNumber = navigator.current.path === '/login'
    if (isAtNumber) closeSignIn(navigator)
    await container.read(authStateProvider.notifier).markSignedIn(subscriberNumber(challenge.mobile))
    // Who has turned away meanwhile is signed in where they are.
    if (this.isOpen || isAtNumber) navigateAfterSignIn(navigator, this.#redirect)
  }

  async resend() {
    const { challenge, busy, isResending, resendPause } = this.state
    if (busy || isResending || remainingSeconds(resendPause) > 0) return
    await this.#requestCode(this.#lostAnswer || this.#isOver ? undefined : challenge.challenge)
  }

  /** For the challenge of before; without it, as if the number had just been entered. */
  async #requestCode(challenge?: string) {
    this.update({ isResending: true, errorText: null })
    try {
      const { mobile } = this.state.challenge
      const sent = await this.container.read(authRepositoryProvider).requestCode(mobile, challenge)
      this.#lostAnswer = false
      this.#isOver = false
      this.#followResend(sent)
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      this.#showResendFailure(failure)
    } finally {
      this.update({ isResending: false })
    }
  }

  #followResend(challenge: OtpChallenge) {
    this.update({ challenge })
    this.startResendCooldown()
    if (!this.isOpen) return
    if (challenge.codeReused) return showReusedCodeToast()
    // What was typed so far belongs to the code before.
    this.update({ code: '' })
    showToast(copyText('کد جدید ارسال شد.'), 'success')
  }

  startResendCooldown(seconds = this.state.challenge.resendAfterSeconds) {
    this.update({ resendPause: inSeconds(seconds) })
  }

  #showResendFailure(failure: ApiException) {
    const cooldown = rateLimitCooldownFrom(failure)
    if (cooldown) {
      this.startResendCooldown(remainingSeconds(cooldown))
      this.#warn('برای امنیت حساب‌ها، تعداد کدهای هر ساعت محدود است. ارسال دوباره را از زمان‌سنج زیر دنبال کنید.')
    } else if (failure.kind === 'OTP_EXPIRED') {
      this.#warn('دوباره شمارهٔ موبایل را تأیید کنید.')
      if (this.isOpen) this.navigator.pop()
    } else {
      this.update({ errorText: failure.message })
    }
  }

  #warn(text: string) {
    if (this.isOpen) showToast(copyText(text), 'warning')
  }
}
