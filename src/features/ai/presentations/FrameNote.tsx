/*
 * Renders an info callout while `hasOpenPlaces` still finds gaps in the given outline or slides,
 * and nothing once they are filled; `of` does not affect that check and only names the test id.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { InfoIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { hasOpenPlaces } from './records/open-places.ts'

interface FrameNoteProps {
  of: 'outline' | 'slides'
  content: unknown
}

/** Says where something is left for the user to fill in. */
export function FrameNote({ of, content }: FrameNoteProps) {
  const copyText = useCopyText()
  if (!hasOpenPlaces(content)) return null
  return (
    <CalloutCard
      tone="info"
      icon={InfoIcon}
      message={copyText('این یک چارچوب است؛ جاهای «……» را خودتان پر کنید.')}
      data-testid={`${of}-is-frame`}
    />
  )
}
