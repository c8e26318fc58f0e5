/*
 * Shows a labelled date and time, in the warning colour when urgent. A null time goes to the
 * formatter as it is, so the row is drawn in that case too.
 */
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { Text } from '#ui/text/Text.tsx'

interface TimeRowProps {
  label: string
  time: string | null
  /** The user has to act until then. */
  isUrgent?: boolean
}

export const TimeRow = ({ label, time, isUrgent = false }: TimeRowProps) => (
  <LabelValueRow label={label}>
    <Text color={isUrgent ? 'warning' : 'text'}>{formatJalaliLongDateTime(time)}</Text>
  </LabelValueRow>
)
