import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { DangerIcon, type IconDrawing, SignInIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

/** A step that only one screen knows, such as going on with the same photo. */
export interface ErrorStep {
  readonly label: string
  readonly icon?: IconDrawing
  readonly onPress: () => void
}

interface AiErrorCardProps {
  /** As the user reads it. */
  message: string
  /** "warning" for what the user can mend. */
  tone?: 'danger' | 'warning'
  steps?: readonly ErrorStep[]
  /** The ways out that `useToolGates` offers. */
  onSignIn?: () => void
  onBuyCredits?: () => void
  /** For a card that lies over the page. */
  onClose?: () => void
  /** Free credits, offered before those on sale. */
  gift?: ReactNode
}

/** Why a tool could not do what it was asked, with the ways out. */
export function AiErrorCard(props: AiErrorCardProps) {
  const { message, tone = 'danger', steps = [], onSignIn, onBuyCredits, onClose, gift } = props
  const copyText = useCopyText()
  return (
    <CalloutCard
      outlined
      tone={tone}
      icon={tone === 'danger' ? DangerIcon : WarningIcon}
      message={wrapLtrRuns(message)}
      onClose={onClose}
      role="alert"
      data-testid="ai-error"
    >
      {(steps.length > 0 || onSignIn || onBuyCredits) && (
        <Column gap={12}>
          {steps.map((step) => (
            <AppButton key={step.label} {...step} variant="secondary" />
          ))}
          {onSignIn && (
            <PrimaryButton label={copyText('ورود یا ثبت‌نام')} icon={SignInIcon} onPress={onSignIn} height={50} />
          )}
          {gift}
          {onBuyCredits && <AppButton label={copyText('خرید اعتبار هوش مصنوعی')} onPress={onBuyCredits} />}
        </Column>
      )}
    </CalloutCard>
  )
}
