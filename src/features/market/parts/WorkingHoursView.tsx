import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { type AlikeDays, alikeDays, type WorkingHours, weekdayNames } from '../records/working-hours.ts'

/** When a store is open, with one line for days that follow each other and are alike. */
export function WorkingHoursView({ hours }: { hours: WorkingHours }) {
  const copyText = useCopyText()
  return alikeDays(hours).map((days) => (
    <LabelValueRow key={days.first} label={namesOf(days, copyText)}>
      {`${copyText('از')} ${days.from} ${copyText('تا')} ${days.to}`}
    </LabelValueRow>
  ))
}

function namesOf({ first, last, count }: AlikeDays, copyText: CopyText): string {
  const [from, to] = [first, last].map((day) => copyText(weekdayNames.get(day)!))
  if (count === weekdayNames.size) return copyText('هر روز')
  return count === 1 ? from! : `${from} ${copyText('تا')} ${to}`
}
