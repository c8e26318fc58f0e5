import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { GiftIcon } from '#ui/icons.tsx'
import { aiAccountSummaryProvider } from '../account/providers.ts'
import { WelcomeBonusClaim } from '../account/welcome-bonus-claim.ts'

/** Fetches a new user's free credits, for whoever needs some; nothing once they are fetched. */
export function WelcomeGiftButton() {
  const copyText = useCopyText()
  const container = useContainer()
  const isWaiting = useWatch(aiAccountSummaryProvider, ({ value }) => value?.welcomeBonus.available ?? false)
  const [{ busy }, claim] = useNotifier(() => new WelcomeBonusClaim(container))
  if (!isWaiting) return null
  return (
    <AppButton
      label={copyText('دریافت اعتبار هدیه')}
      icon={GiftIcon}
      variant="secondary"
      loading={busy}
      onPress={() => void claim.claimWelcomeBonus()}
      data-testid="ai-error-gift"
    />
  )
}
