/*
 * Shows the variants in a sheet, one card each, and resolves with the text of the card that was
 * pressed.
 */
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

/** Nothing when the user keeps what stands there. */
export const chooseVariant = (container: Container, variants: readonly string[]): Promise<string | undefined> =>
  showUserSheet<string>(container, {
    title: copyText('یک نسخه را انتخاب کنید'),
    // close receives the text itself, so the caller needs no index into the list. The pre-line
    // style keeps the script's line breaks visible.
    build: (close) => (
      <Column gap={12}>
        {variants.map((variant, index) => (
          <AppCard key={variant} padding={14} onPress={() => close(variant)} data-testid={`ivr-variant-${index}`}>
            <Text lineHeight={1.8} style={{ whiteSpace: 'pre-line' }}>
              {variant}
            </Text>
          </AppCard>
        ))}
      </Column>
    ),
  })
