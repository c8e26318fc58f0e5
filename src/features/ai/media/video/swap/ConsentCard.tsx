import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SwapProps } from './swap-props.ts'

/** What users confirm before they hand over other people's faces. */
export function ConsentCard({ tool, state }: SwapProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const [isChecked, setChecked] = useState(false)
  const text = tool.consent.text || copyText('تأیید می‌کنم مجوز استفاده از تصاویر و ویدئوهای بارگذاری‌شده را دارم.')
  return (
    <AppCard padding={16} data-testid="video-consent">
      <Column gap={16}>
        <Row as="label" gap={12} align="start">
          <Checkbox
            checked={isChecked}
            onChange={({ target }) => setChecked(target.checked)}
            data-testid="video-consent-check"
          />
          <Text lineHeight={1.8} style={{ flex: 1 }}>
            {text}
          </Text>
        </Row>
        <AppButton
          label={copyText('ادامه')}
          loading={action === 'consent'}
          onPress={isChecked && action === undefined ? () => void state.consent() : undefined}
          data-testid="video-consent-accept"
        />
      </Column>
    </AppCard>
  )
}
