/*
 * Shows a wording that isn't the chosen one as a read-only card, with buttons to copy or select
 * it. It draws the text with the same AdVariantText as the main result, but passes no edit
 * callback and turns editing off through PartsEditingContext. Selecting is left to the parent
 * through onSelect.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon, CopyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AdContent, AdVariant } from '../ad-content.ts'
import type { AdCopyConfig } from '../ad-copy-config.ts'
import { AdVariantText } from './AdVariantText.tsx'

interface AdVariantCardProps {
  variant: AdVariant
  /**
   * Only its channel is used here, to decide which parts are shown and which limits apply.
   */
  open: AdContent
  language: string
  config: AdCopyConfig
  /** Puts it in the place of the chosen one. */
  onSelect: (() => void) | undefined
}

/** Another wording of the open ad. */
export function AdVariantCard({ variant, open, language, config, onSelect }: AdVariantCardProps) {
  const copyText = useCopyText()
  // Copying takes fullText as a whole, not the parts as drawn, and is off when that is blank. It
  // doesn't depend on onSelect, so a wording can still be copied while the ad is locked and
  // selecting is off.
  const { key, label, fullText } = variant
  return (
    <AppCard padding={{ x: 20, y: 16 }} data-testid={`variant-${key}`}>
      <Column gap={16}>
        <Text as="h3" type="label-2" color="readable-accent">
          {label}
        </Text>
        {/* Only the chosen one can be changed. */}
        <PartsEditingContext value={false}>
          <AdVariantText variant={variant} channel={open.channel} language={language} config={config} />
        </PartsEditingContext>
        <EqualColumns gap={8} columns={() => 2}>
          <AppButton
            variant="secondary"
            icon={CopyIcon}
            label={copyText('کپی')}
            onPress={fullText.trim() ? () => void ClipboardCopier.copy(fullText) : undefined}
            data-testid={`variant-copy-${key}`}
          />
          <AppButton
            variant="ghost"
            icon={CheckIcon}
            label={copyText('انتخاب این نسخه')}
            onPress={onSelect}
            data-testid={`variant-select-${key}`}
          />
        </EqualColumns>
      </Column>
    </AppCard>
  )
}
