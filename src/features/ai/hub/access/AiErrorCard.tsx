import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { DangerIcon, type IconDrawing, SignInIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

interface AiErrorCardProps {
  /** As the user reads it. */
  message: string
  /** "warning" for what the user can mend. */
  tone?: 'danger' | 'warning'
  /** A step that only this screen knows, such as trying again with the same photo. */
  actionLabel?: string
  actionIcon?: IconDrawing
  onAction?: () => void
  /** The ways out that `useToolGates` offers. */
  onSignIn?: () => void
  onBuyCredits?: () => void
}

/** Why a tool could not do what it was asked, with the ways out, under the tool's form. */
export function AiErrorCard(props: AiErrorCardProps) {
  const { message, tone = 'danger', actionLabel, actionIcon, onAction, onSignIn, onBuyCredits } = props
  const copyText = useCopyText()
  return (
    <CalloutCard
      outlined
      tone={tone}
      icon={tone === 'danger' ? DangerIcon : WarningIcon}
      message={wrapLtrRuns(message)}
      role="alert"
      data-testid="ai-error"
    >
      {(onAction || onSignIn || onBuyCredits) && (
        <Column gap={12}>
          {onAction && actionLabel && (
            <AppButton label={actionLabel} icon={actionIcon} onPress={onAction} variant="secondary" />
          )}
          {onSignIn && (
            <PrimaryButton label={copyText('ورود یا ثبتنام')} icon={SignInIcon} onPress={onSignIn} height={50} />
          )}
          {onBuyCredits && <AppButton label={copyText('خرید اعتبار هوش مصنوعی')} onPress={onBuyCredits} />}
        </Column>
      )}
    </CalloutCard>
  )
}
