import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { Text } from '#ui/text/Text.tsx'
import { DirectionalText } from './DirectionalText.tsx'

interface ClaimNoteProps {
  /** What was claimed. */
  text: string
  /** What stands there now. */
  replacement?: string
  /** Where it stood, why it was objected to and the like; empty ones are left out. */
  details: readonly string[]
}

/** A claim that nothing bears out. */
export function ClaimNote({ text, replacement, details }: ClaimNoteProps) {
  return (
    <div>
      <DirectionalText text={`«${text}»`} weight={500} lineHeight={1.7} />
      {replacement && <DirectionalText text={replacement} lineHeight={1.7} />}
      <Text type="body-3" color="text-muted">
        {wrapLtrRuns(details.filter(Boolean).join('، '))}
      </Text>
    </div>
  )
}
