import { useCopyText } from '#core/theme/copy-text.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { type WorkingHours, weekdayNames } from '../records/working-hours.ts'

/** The days on which a store is open. */
export function WorkingHoursView({ hours }: { hours: WorkingHours }) {
  const copyText = useCopyText()
  return [...weekdayNames].map(([day, name]) => {
    const times = hours.get(day)
    return (
      times && (
        <LabelValueRow key={day} label={copyText(name)}>
          {`${copyText('از')} ${times.from} ${copyText('تا')} ${times.to}`}
        </LabelValueRow>
      )
    )
  })
}
