import { Switch } from '#ui/fields/Switch.tsx'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './SwitchRow.module.css'

interface SwitchRowProps {
  title: string
  subtitle?: string
  icon: IconDrawing
  checked: boolean
  onChange: (checked: boolean) => void
}

export function SwitchRow({ title, subtitle, icon, checked, onChange }: SwitchRowProps) {
  return (
    <label className={styles.row}>
      <Icon icon={icon} size={22} color="text-secondary" />
      <Column grow gap={2}>
        <Text type="heading-6">{title}</Text>
        {subtitle && (
          <Text type="body-3" color="text-muted">
            {subtitle}
          </Text>
        )}
      </Column>
      <Switch checked={checked} onChange={(event) => onChange(event.target.checked)} />
    </label>
  )
}
