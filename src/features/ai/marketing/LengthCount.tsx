import { use } from 'react'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { Text } from '#ui/text/Text.tsx'

interface LengthCountProps {
  text: string
  /** In characters; 0 is no limit. */
  limit: number
  'data-testid': string
}

/** How long a part is where there is room for only so much: for whoever changes it, and for all once it is too long. */
export function LengthCount({ text, limit, 'data-testid': testId }: LengthCountProps) {
  const isEditing = use(PartsEditingContext)
  const count = [...text].length
  const isTooLong = count > limit
  if (limit <= 0 || count === 0 || !(isEditing || isTooLong)) return null
  return (
    <Text type="body-3" color={isTooLong ? 'danger' : 'text-muted'} dir="ltr" tabular data-testid={testId}>
      {`${count} / ${limit}`}
    </Text>
  )
}
