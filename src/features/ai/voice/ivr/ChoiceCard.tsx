/*
 * Draws one option as a card with a radio button. It holds no selection itself: the parent says
 * through `selected` which card glows, and has to change that when `onSelect` is called.
 */
import { type ReactNode, useId } from 'react'
import { Radio } from '#ui/fields/Radio.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ChoiceCardProps {
  title: string
  subtitle?: ReactNode
  selected: boolean
  disabled?: boolean
  onSelect: () => void
  /** Beside what can be chosen, such as a button that plays it. */
  trailing?: ReactNode
  'data-testid'?: string
}

/** One of several to choose from, below each other. */
export function ChoiceCard(props: ChoiceCardProps) {
  const { title, subtitle, selected, disabled, onSelect, trailing, 'data-testid': testId } = props
  // Cards don't share a name, so it is the parent's `selected` that leaves just one of them
  // chosen.
  const name = useId()
  // The label takes in the radio and its texts, so a tap on either chooses the card. `trailing`
  // stands outside the label, otherwise pressing its button would choose the card as well.
  return (
    <GlowCard padding={{ x: 14, y: 12 }} glow={selected ? 1 : 0}>
      <Row gap={8}>
        <Row as="label" gap={12} grow style={{ minBlockSize: 44 }} data-testid={testId}>
          <Radio name={name} checked={selected} disabled={disabled} onChange={onSelect} />
          <Column grow gap={2}>
            <Text type="heading-6">{title}</Text>
            {subtitle && (
              <Text type="body-3" color="text-muted" lineHeight={1.6}>
                {subtitle}
              </Text>
            )}
          </Column>
        </Row>
        {trailing}
      </Row>
    </GlowCard>
  )
}
