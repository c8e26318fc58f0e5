import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, SuccessIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

/** The bank that a number belongs to. */
export function BankLine({ isComplete, bank }: { isComplete: boolean; bank: string | undefined }) {
  const copyText = useCopyText()
  if (!bank) {
    return (
      <Text type="body-3" color="text-muted" data-testid="bank-unknown">
        {copyText('بانک شناسایی نشد')}
      </Text>
    )
  }
  return (
    <Row gap={4} data-testid={isComplete ? 'bank-known' : 'bank-guess'}>
      {isComplete && <Icon icon={SuccessIcon} size={16} color="success" />}
      <Text type="body-3" color={isComplete ? 'success' : 'text-muted'}>
        {copyText('بانک ') + bank}
      </Text>
    </Row>
  )
}
