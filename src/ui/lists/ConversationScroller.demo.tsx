import { useRef, useState } from 'react'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ConversationScroller, scrollToEnd } from './ConversationScroller.tsx'

export const title = 'Conversation'

const words = 'کد گیفت کارت را وارد کردم ولی فعال نشد. لطفاً راهنمایی کنید که چه کار کنم.'

export default function ConversationDemo() {
  const [first, setFirst] = useState(0)
  const [last, setLast] = useState(12)
  const [length, setLength] = useState(1)
  const [isAway, setAway] = useState(false)
  const scroller = useRef<HTMLDivElement>(null)
  const numbers = Array.from({ length: last - first + 1 }, (_, index) => first + index)
  return (
    <Column style={{ blockSize: 560 }}>
      <Row gap={8} wrap dir="ltr">
        <AppButton variant="ghost" fullWidth={false} label="older" onPress={() => setFirst(first - 5)} />
        <AppButton variant="ghost" fullWidth={false} label="grow" onPress={() => setLength(length + 3)} />
        <AppButton variant="ghost" fullWidth={false} label="new" onPress={() => setLast(last + 1)} />
        {isAway && (
          <AppButton variant="ghost" fullWidth={false} label="end" onPress={() => scrollToEnd(scroller.current)} />
        )}
      </Row>
      <ConversationScroller
        ref={scroller}
        role="log"
        aria-label="گفت‌وگو"
        data-testid="conversation"
        onMove={({ below }) => setAway(below > 600)}
      >
        <Column gap={12}>
          {numbers.map((number) => (
            <AppCard key={number} padding={12} fill={number % 2 === 0 ? 'accent-soft' : undefined}>
              <Text type="label-2">پیام {number}</Text>
              <Text>{number === last ? `${words} `.repeat(length) : words}</Text>
            </AppCard>
          ))}
        </Column>
      </ConversationScroller>
    </Column>
  )
}
