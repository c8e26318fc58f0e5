import { useCountdown } from '#core/api/use-countdown.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { formatCountdown } from '#ui/format/clock.ts'
import { Icon, RetryIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { OtpVerificationState } from './otp-verification-state.ts'
import styles from './sign-in.module.css'

interface ResendButtonProps {
  state: Pick<OtpVerificationState['state'], 'resendPause' | 'isResending'>
  onPress: () => void
}

/** Asks for another code once the pause is over. */
export function ResendButton({ state: { resendPause, isResending }, onPress }: ResendButtonProps) {
  const copyText = useCopyText()
  const seconds = useCountdown(resendPause)
  const countdown = formatCountdown(seconds * 1000)
  const isWaiting = seconds > 0
  return (
    <button
      type="button"
      data-testid="otp-resend"
      className={styles.resend}
      disabled={isWaiting}
      aria-busy={isResending}
      aria-label={isWaiting ? copyText('ارسال دوباره تا ') + countdown : copyText('ارسال دوبارهٔ کد')}
      // The code field keeps the focus, and the phone its keyboard.
      onMouseDown={(event) => event.preventDefault()}
      onClick={onPress}
    >
      {isResending ? (
        <Spinner size={20} stroke={2.2} />
      ) : (
        <Icon icon={RetryIcon} size={20} color={isWaiting ? 'text-secondary' : 'inherit'} />
      )}
      <Text type="label-2">{copyText('ارسال مجدد کد')}</Text>
      {isWaiting && (
        <Text type="label-2" weight={800} tabular dir="ltr" className={styles.countdown}>
          {countdown}
        </Text>
      )}
    </button>
  )
}
