/*
 * Draws the mobile number form: the field, the consent to the policies, the rate limit banner and
 * the submit button. It owns no form data; values come from `state`, and every edit or submit goes
 * back to `login`, whose new state is then passed in again.
 */
import { useCountdown } from '#core/api/use-countdown.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { haptics } from '#platform/haptics.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { allowOnly } from '#ui/fields/input-formatters.ts'
import { Icon, PhoneIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { LoginPageState } from './login-page-state.ts'
import { normalizedMobileInput } from './mobile-number.ts'
import { PolicyConsent } from './PolicyConsent.tsx'
import { RateLimitBanner } from './RateLimitBanner.tsx'

/**
 * Spaces, hyphens and a plus sign are let through so that a number can be typed or pasted as
 * people write it. The limit check below normalizes the text itself.
 */
const mobileFormatters = [allowOnly(/[0-9+\s-]/)]

interface LoginFormProps {
  state: LoginPageState['state']
  login: LoginPageState
}

export function LoginForm({ state, login }: LoginFormProps) {
  const copyText = useCopyText()
  const { mobile, errorText, cooldown } = state
  const secondsLeft = useCountdown(cooldown)
  // A cooldown blocks only what it applies to, so typing another number can free the form at once.
  // The button is locked only while seconds remain: at 0 it can be pressed again, even if the
  // banner is still shown.
  const isLimited = cooldown?.appliesTo(normalizedMobileInput(mobile)) ?? false
  // Adds a light haptic tap for the button; submitting from the keyboard calls `submit` without
  // it.
  const press = () => {
    haptics.lightImpact()
    void login.submit()
  }
  return (
    <Column gap={12}>
      <AppTextField
        label={copyText('شمارهٔ موبایل')}
        hint="09121234567"
        dir="ltr"
        value={mobile}
        onChange={(text) => login.setMobile(text)}
        onSubmit={() => void login.submit()}
        error={errorText && copyText(errorText)}
        start={<Icon icon={PhoneIcon} size={20} />}
        formatters={mobileFormatters}
        maxLength={16}
        inputMode="tel"
        enterKeyHint="done"
        autoComplete="tel"
      />
      {isLimited && <RateLimitBanner scope={cooldown?.scope} secondsLeft={secondsLeft} />}
      <PolicyConsent isAccepted={state.policyAccepted} onChange={(accepted) => login.setPolicyAccepted(accepted)} />
      <PrimaryButton
        data-testid="login-submit"
        label={copyText('دریافت کد تأیید')}
        loading={state.busy}
        onPress={isLimited && secondsLeft > 0 ? undefined : press}
      />
    </Column>
  )
}
