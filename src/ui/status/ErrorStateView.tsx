import { useContext } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { RetryIcon } from '#ui/icons.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import { errorLook } from './error-look.ts'
import { HaloIcon } from './HaloIcon.tsx'
import styles from './status.module.css'
import { WayOnContext } from './WayOnContext.ts'

export interface Elsewhere {
  /** What lies there. */
  readonly label: string
  readonly location: string
}

interface ErrorStateViewProps {
  error: unknown
  onRetry?: () => void
  /** The retry runs, and the error stands until it has ended. */
  isRetrying?: boolean
  /** Offers the retry for every failure, also where another try promises little: there is no other way on. */
  alwaysRetry?: boolean
  /** Where to go on when what was asked for is gone: mostly the list that it stood in. */
  elsewhere?: Elsewhere
  /** For a section inside a page. */
  compact?: boolean
}

export function ErrorStateView(props: ErrorStateViewProps) {
  const { error, onRetry, isRetrying, alwaysRetry = false, elsewhere, compact = false } = props
  const copyText = useCopyText()
  const wayOn = useContext(WayOnContext)(error)
  const { title, message, icon, tone, canRetry, supportCode } = errorLook(error)
  // Another try would not bring it back.
  const goesOn = elsewhere && error instanceof ApiException && error.kind === 'NOT_FOUND'
  return (
    <div role="alert" className={`${styles.view} ${compact ? styles.compact : ''}`}>
      <HaloIcon icon={icon} tone={tone} size={compact ? 64 : 84} iconSize={compact ? 28 : 38} />
      <Text onPage type="heading-5" weight={900} style={{ marginBlockStart: 12 }}>
        {copyText(title)}
      </Text>
      <Text onPage color="text-secondary" style={{ marginBlockStart: 4 }}>
        {copyText(message)}
      </Text>
      {goesOn && <ElsewhereButton {...elsewhere} />}
      {onRetry && !goesOn && (canRetry || alwaysRetry) && (
        <div className={styles.action}>
          <AppButton
            label={copyText('تلاش دوباره')}
            onPress={onRetry}
            loading={isRetrying}
            variant="secondary"
            icon={RetryIcon}
            fullWidth={false}
          />
        </div>
      )}
      {wayOn && <div className={styles.action}>{wayOn}</div>}
      {supportCode && (
        <div className={styles.support}>
          <Text type="body-3">{copyText('کد پیگیری برای پشتیبانی:')}</Text>
          <MonoCopyText text={supportCode} type="body-3" lines={2} copyable />
        </div>
      )}
    </div>
  )
}

function ElsewhereButton({ label, location }: Elsewhere) {
  const navigator = useNavigator()
  return (
    <div className={styles.action}>
      <AppButton
        label={label}
        onPress={() => navigator.replace(location)}
        variant="secondary"
        fullWidth={false}
        data-testid="error-elsewhere"
      />
    </div>
  )
}
