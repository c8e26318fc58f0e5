import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { Switch } from './Switch.tsx'

interface SwitchLineProps {
  title: string
  subtitle?: string
  checked: boolean
  disabled?: boolean
  onChange: (checked: boolean) => void
  'data-testid'?: string
}

/** One thing of a form to turn on or off; a press anywhere on the line counts. */
export function SwitchLine({ title, subtitle, checked, disabled, onChange, 'data-testid': testId }: SwitchLineProps) {
  return (
    <Row as="label" gap={12} justify="between" style={{ minBlockSize: 48 }}>
      <Column grow gap={2}>
        <Text>{title}</Text>
        {subtitle && (
          <Text type="body-3" color="text-muted">
            {subtitle}
          </Text>
        )}
      </Column>
      <Switch
        checked={checked}
        disabled={disabled}
        onChange={({ target }) => onChange(target.checked)}
        data-testid={testId}
      />
    </Row>
  )
}
