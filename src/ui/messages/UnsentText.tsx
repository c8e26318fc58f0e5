/*
 * Shows a text in a card with a button that copies it, or nothing when there is no text.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CopyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

/** What was typed for a conversation that has closed since: it can still be copied. */
export function UnsentText({ text }: { text: string }) {
  const copyText = useCopyText()
  // Spaces and line breaks alone count as nothing to keep. The trimming is only for this check:
  // the card and the copy both get the text as it was passed in, and the copy does not depend on
  // the three lines given to the display.
  if (!text.trim()) return null
  return (
    <Column style={{ alignSelf: 'stretch' }}>
      <AppCard data-testid="unsent-text" padding={{ start: 14, y: 10 }} radius={16}>
        <Row gap={8}>
          <Column grow gap={2}>
            <Text type="label-3" color="text-muted">
              {copyText('پیام ارسال‌نشدهٔ شما')}
            </Text>
            <Text dir="auto" lines={3}>
              {text}
            </Text>
          </Column>
          <IconButton
            icon={CopyIcon}
            size={18}
            color="text-muted"
            label={copyText('کپی')}
            onPress={() => void ClipboardCopier.copy(text)}
          />
        </Row>
      </AppCard>
    </Column>
  )
}
