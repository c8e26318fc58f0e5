/*
 * Shows a public key in full below a caption. The left-to-right direction keeps its characters in
 * order on a right-to-left page, and the monospaced type makes two keys easier to compare.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'

/** The account that a transfer goes to, whole, to be compared. */
export function DestinationAccountCard({ publicKey }: { publicKey: string }) {
  const copyText = useCopyText()
  return (
    <Column gap={4} padding={{ y: 8 }}>
      <Text color="text-secondary">{copyText('حساب مقصد')}</Text>
      <Text
        mono
        dir="ltr"
        data-testid="topup-destination"
        style={{ padding: '8px 12px', borderRadius: 'var(--radius-md)', background: 'var(--color-sunken)' }}
      >
        {publicKey}
      </Text>
    </Column>
  )
}
