import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TradeMessageBubble } from '../parts/TradeMessageBubble.tsx'
import type { DisputeMessage } from '../records/market-dispute.ts'
import { DisputeFileChip } from './DisputeFileChip.tsx'

const authorNames = new Map([
  ['buyer', 'خریدار'],
  ['seller', 'فروشنده'],
  ['system', 'سیستم'],
])

export function DisputeMessageBubble({ message }: { message: DisputeMessage }) {
  const copyText = useCopyText()
  const { author, mine, body, at, files } = message
  const isOfParty = author === 'buyer' || author === 'seller'
  const name = mine ? 'شما' : (authorNames.get(author) ?? 'کارشناس بازار')
  return (
    <TradeMessageBubble
      data-testid={`dispute-message-${author}`}
      isOwn={mine}
      look={mine ? 'own' : isOfParty ? 'other' : 'notice'}
    >
      <Text type="body-3">
        {copyText(name)}، {formatJalaliLongDateTime(at)}
      </Text>
      {body && (
        <Text data-selectable style={{ whiteSpace: 'pre-line' }}>
          {body}
        </Text>
      )}
      {files.length > 0 && (
        <Row gap={8} wrap>
          {files.map((file) => (
            <DisputeFileChip key={file.id} file={file} />
          ))}
        </Row>
      )}
    </TradeMessageBubble>
  )
}
