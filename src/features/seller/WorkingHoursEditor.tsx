import { useCopyText } from '#core/theme/copy-text.ts'
import { type DayHours, type WorkingHours, weekdayNames } from '#features/market/records/working-hours.ts'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { twoDigits } from '#ui/format/digits.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './WorkingHoursEditor.module.css'

interface WorkingHoursEditorProps {
  hours: WorkingHours
  onChange: (hours: WorkingHours) => void
  error?: string
}

const sides: readonly [side: keyof DayHours, label: string][] = [
  ['from', 'از ساعت'],
  ['to', 'تا ساعت'],
]

const closed = ''

const times = [
  ...Array.from({ length: 48 }, (_, half) => `${twoDigits(Math.floor(half / 2))}:${half % 2 === 0 ? '00' : '30'}`),
  '23:59',
]

/** When a store is open on each day of the week. Whether a day ends after it has begun is for the server to say. */
export function WorkingHoursEditor({ hours, onChange, error }: WorkingHoursEditorProps) {
  const copyText = useCopyText()
  const options = [{ key: closed, label: copyText('تعطیل') }, ...times.map((time) => ({ key: time, label: time }))]

  const choose = (day: string, side: keyof DayHours, time: string) => {
    const next = new Map(hours)
    if (time === closed) next.delete(day)
    else next.set(day, { from: '09:00', to: '18:00', ...hours.get(day), [side]: time })
    onChange(next)
  }

  return (
    <Column gap={8} className={styles.editor}>
      <div aria-hidden className={styles.day}>
        <span />
        {sides.map(([side, label]) => (
          <Text key={side} type="label-2" color="text-secondary">
            {copyText(label)}
          </Text>
        ))}
      </div>
      {[...weekdayNames].map(([day, name]) => (
        <fieldset key={day} aria-label={copyText(name)} className={styles.day}>
          <Text weight={600} color={hours.has(day) ? 'text' : 'text-muted'}>
            {copyText(name)}
          </Text>
          {sides.map(([side, label]) => (
            <OptionSelect
              key={side}
              data-testid={`hours-${day}-${side}`}
              label={copyText(label)}
              hidesLabel
              options={options}
              selected={hours.get(day)?.[side] ?? closed}
              onSelect={(time) => choose(day, side, time)}
            />
          ))}
        </fieldset>
      ))}
      <FieldError message={error} />
    </Column>
  )
}
