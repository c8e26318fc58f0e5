import { Coins } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { hasNoAiCredit } from '#features/ai/hub/account/ai-account-summary.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { aiAccountLocation } from '#features/ai/hub/locations.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AiCreditChip.module.css'

/** How much AI credit is left, for a top bar; leads to the AI account. */
export function AiCreditChip() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { loading, value } = useWatch(aiAccountSummaryProvider)
  const credits = value?.credits
  const isEmpty = credits !== undefined && hasNoAiCredit(credits)
  return (
    <button
      type="button"
      data-testid="ai-credit-chip"
      className={styles.chip}
      aria-label={
        credits
          ? `${copyText('اعتبار: ')}${credits.totalLabel}${copyText('. حساب هوش مصنوعی')}`
          : copyText('حساب هوش مصنوعی')
      }
      onClick={() => void navigator.push(aiAccountLocation)}
    >
      <span className={`${styles.pill} ${isEmpty ? styles.empty : ''}`}>
        <Icon icon={Coins} size={16} />
        {!credits && loading ? (
          <Spinner size={12} stroke={1.6} />
        ) : (
          <Text type="label-2" color="text" dir={credits ? 'ltr' : undefined}>
            {credits?.totalLabel ?? copyText('اعتبار')}
          </Text>
        )}
      </span>
    </button>
  )
}
