import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { IconDrawing } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './StudyLine.module.css'
import { StudyRichText } from './StudyRichText.tsx'

interface StudyLineProps {
  icon: IconDrawing
  tone: string
  /** What the text is, such as "جواب درست". */
  label?: string
  /** Without one there is no line. */
  text: string | null | undefined
  dir?: 'rtl' | 'ltr'
  'data-testid'?: string
}

/** One thing that is said of a question. */
export function StudyLine({ icon, tone, label, text, dir, 'data-testid': testId }: StudyLineProps) {
  if (!text?.trim()) return null
  return (
    <ToneLine icon={icon} tone={tone} data-testid={testId}>
      {label && <Text inline weight={700}>{`${label}: `}</Text>}
      <StudyRichText text={text} dir={dir} lineHeight={1.7} inline={Boolean(label)} className={label && styles.text} />
    </ToneLine>
  )
}
