/*
 * Offers the welcome bonus as a chip that claims it when pressed. WelcomeBonusClaim does the work
 * and publishes a busy flag; the chip starts the claim and follows that flag, showing a spinner in
 * place of the gift until it clears.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { AiAccountSummary } from '#features/ai/hub/account/ai-account-summary.ts'
import { WelcomeBonusClaim } from '#features/ai/hub/account/welcome-bonus-claim.ts'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { GiftIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './WelcomeCreditChip.module.css'

/** Fetches the free credits of a new user. */
export function WelcomeCreditChip({ bonus }: { bonus: AiAccountSummary['welcomeBonus'] }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ busy }, claim] = useNotifier(() => new WelcomeBonusClaim(container))
  // An empty label falls through to the number as well, which `??` would not allow: with no label
  // and 50 credits the text begins with "50".
  const gift = `${bonus.creditsLabel || bonus.credits} ${copyText('اعتبار هدیه')}`
  const purpose = copyText('برای شروع')
  return (
    <Pressable
      className={styles.chip}
      label={`${gift} ${purpose}`}
      aria-busy={busy}
      onPress={() => void claim.claimWelcomeBonus()}
      data-testid="ai-gift-chip"
    >
      {busy ? <Spinner size={22} stroke={2} /> : <Icon icon={GiftIcon} size={26} />}
      <span>
        <Text type="heading-6" weight={800} lineHeight={1.5} color="text">
          {gift}
        </Text>
        <Text type="label-3" color="text">
          {purpose}
        </Text>
      </span>
    </Pressable>
  )
}
