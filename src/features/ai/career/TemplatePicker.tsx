/*
 * Draws one pressable card for each template, with its sketch, texts and traits, and marks the one
 * whose key is selected. It holds no state: a press only reports the key, and the mark moves once
 * the parent passes that key back.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ResumeTemplate } from './career-tool-config.ts'
import { TemplateSketch } from './TemplateSketch.tsx'

interface TemplatePickerProps {
  /**
   * Keys have to be unique: each is the React key of its card, and two alike would both be marked.
   */
  templates: readonly ResumeTemplate[]
  /**
   * Null, undefined or a key outside the list marks no card.
   */
  selected: string | null | undefined
  onPick: (key: string) => void
}

/** The looks that a resume can have. */
export function TemplatePicker({ templates, selected, onPick }: TemplatePickerProps) {
  const copyText = useCopyText()
  return (
    <Column gap={10}>
      {templates.map((template) => {
        // Exactly 2 columns earn a pill; a template that names no number is read as having 1.
        const { key, name, description, isAtsFriendly, hasPhoto, columns } = template
        return (
          <AppCard
            key={key}
            padding={12}
            selected={key === selected}
            onPress={() => onPick(key)}
            data-testid={`template-${key}`}
          >
            <Row gap={14} align="start">
              <TemplateSketch template={template} />
              <Column grow gap={4}>
                <Text type="heading-6">{name}</Text>
                <Text type="body-3" color="text-secondary">
                  {description}
                </Text>
                <Row wrap gap={6} padding={{ top: 2 }}>
                  {isAtsFriendly && <TonePill tone="success" label={copyText('مناسب ATS')} />}
                  {hasPhoto && <TonePill tone="neutral" label={copyText('عکس')} />}
                  {columns === 2 && <TonePill tone="neutral" label={copyText('دوستونه')} />}
                </Row>
              </Column>
            </Row>
          </AppCard>
        )
      })}
    </Column>
  )
}
