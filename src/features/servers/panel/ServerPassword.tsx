import { useCopyText } from '#core/theme/copy-text.ts'
import { HideIcon, ShowIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { SecureContent } from '#ui/overlays/SecureContent.tsx'
import { CopyValueCard, ValueButton } from '#ui/rows/CopyValueCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VpsServicePanelState } from './vps-service-panel-state.ts'

interface ServerPasswordProps {
  values: VpsServicePanelState['state']
  panel: VpsServicePanelState
}

/** While it is hidden it is nowhere in the page. */
export function ServerPassword({ values, panel }: ServerPasswordProps) {
  const copyText = useCopyText()
  const { password, isPasswordShown, fetching } = values
  const isShown = isPasswordShown && password !== null
  return (
    <>
      {/* Beside the card, so that its button keeps the focus. */}
      {isShown && <SecureContent>{null}</SecureContent>}
      <CopyValueCard
        data-testid="server-password"
        label={copyText('رمز عبور')}
        value={isShown ? password : '••••••••••'}
        action={
          <ValueButton
            icon={isShown ? HideIcon : ShowIcon}
            label={isShown ? copyText('پنهان') : copyText('نمایش')}
            isBusy={fetching.size > 0 && !isShown}
            onPress={() => panel.togglePassword()}
          />
        }
        onCopy={() => panel.copyPassword()}
      />
    </>
  )
}

export function MissingPassword() {
  const copyText = useCopyText()
  return (
    <Column gap={6}>
      <Text type="label-2" color="text-secondary">
        {copyText('رمز عبور')}
      </Text>
      <Text color="text-muted">{copyText('رمز عبور به‌زودی اینجا نمایش داده می‌شود.')}</Text>
    </Column>
  )
}
