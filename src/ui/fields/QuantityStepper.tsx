import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AddIcon, MinusIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

interface QuantityStepperProps {
  quantity: number
  min: number
  max: number
  onChange: (quantity: number) => void
  /** What is counted, unless that is clear. */
  label?: string
  disabled?: boolean
  /** Its buttons add "-minus" and "-plus". */
  'data-testid'?: string
}

/** How many, one more or less at a time. */
export function QuantityStepper(props: QuantityStepperProps) {
  const { quantity, min, max, onChange, label, disabled = false, 'data-testid': testId } = props
  const copyText = useCopyText()
  return (
    <Row gap={4}>
      <Text weight={800} style={{ flex: 1 }}>
        {label ?? copyText('تعداد')}
      </Text>
      <IconButton
        filled
        icon={MinusIcon}
        size={20}
        label={copyText('کمتر')}
        data-testid={testId && `${testId}-minus`}
        onPress={!disabled && quantity > min ? () => onChange(quantity - 1) : undefined}
      />
      <Text type="heading-4" weight={900} align="center" tabular style={{ minInlineSize: 32 }} aria-live="polite">
        {quantity}
      </Text>
      <IconButton
        filled
        icon={AddIcon}
        size={20}
        label={copyText('بیشتر')}
        data-testid={testId && `${testId}-plus`}
        onPress={!disabled && quantity < max ? () => onChange(quantity + 1) : undefined}
      />
    </Row>
  )
}
