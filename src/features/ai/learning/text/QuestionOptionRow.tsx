import { toneColors } from '#core/theme/tones.ts'
import { Icon, SuccessIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { QuestionOption } from '../records/question-option.ts'
import styles from './QuestionOptionRow.module.css'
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
      align="start"
      dir={dir}
      className={styles.option}
      style={{ background, borderColor: tone && foreground }}
      data-testid={`option-${key}`}
    >
      <span className={styles.badge} style={{ background: tone && foreground }}>
        <Text type="label-2" weight={700} color={tone ? 'on-accent' : 'text'}>
          {label}
        </Text>
      </span>
      <StudyRichText text={text || key} dir={dir} lineHeight={1.7} className={styles.text} />
      {tone && (
        <span className={styles.mark}>
          <Icon icon={SuccessIcon} size={20} color={foreground} />
        </span>
      )}
    </Row>
  )
}
