import { toneColors } from '#core/theme/tones.ts'
import { Icon, SuccessIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { QuestionOption } from '../records/question-option.ts'
import { StudyRichText } from './StudyRichText.tsx'

interface QuestionOptionRowProps {
  option: QuestionOption
  /** Marks the right one: "success", or "accent" while nobody has checked it. */
  tone?: 'success' | 'accent'
  /** As the question runs; by default as its own letters read. */
  dir?: 'rtl' | 'ltr'
}

/** One of the answers to a question that is only read. */
export function QuestionOptionRow({ option: { key, label, text }, tone, dir }: QuestionOptionRowProps) {
  const { foreground, background } = toneColors(tone ?? 'neutral')
  return (
    <Row
      gap={8}
      padding={{ x: 12, y: 8 }}
      dir={dir}
      data-testid={`option-${key}`}
      style={{ borderRadius: 'var(--radius-md)', background }}
    >
      <Text weight={700} color={foreground}>
        {`${label})`}
      </Text>
      <StudyRichText text={text || key} dir={dir} lineHeight={1.7} style={{ flex: 1, minInlineSize: 0 }} />
      {tone && <Icon icon={SuccessIcon} size={18} color={foreground} />}
    </Row>
  )
}
