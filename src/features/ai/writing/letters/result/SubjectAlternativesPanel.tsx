import { ArrowLeftRight } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { partDisplayText } from '../communication.ts'

interface SubjectAlternativesPanelProps {
  alternatives: ReadonlyMap<string, string>
  labels: ReadonlyMap<string, string>
  language: string
  isLocked: boolean
  /** Gets the key of one. */
  onPick: (alternative: string) => void
}

/** Other subjects that would fit; a press puts one in place. */
export function SubjectAlternativesPanel(props: SubjectAlternativesPanelProps) {
  const { alternatives, labels, language, isLocked, onPick } = props
  const copyText = useCopyText()
  return (
    <Column gap={8}>
      <Text type="body-3" color="text-muted">
        {copyText('موضوع‌های دیگر؛ روی یکی بزنید تا جایگزین شود:')}
      </Text>
      <Row wrap gap={8} align="stretch">
        {[...alternatives].map(([key, text]) => (
          <GlowCard
            key={key}
            radius={14}
            padding={{ x: 12, y: 8 }}
            disabled={isLocked}
            onPress={() => onPick(key)}
            data-testid={`subject-alt-${key}`}
          >
            <Row gap={8} style={{ maxInlineSize: 260 }}>
              <Icon icon={ArrowLeftRight} size={16} color="readable-accent" />
              <Column grow>
                {labels.has(key) && (
                  <Text type="label-3" color="readable-accent">
                    {labels.get(key)}
                  </Text>
                )}
                <Text lines={2} dir={directionOfLanguage(language)}>
                  {partDisplayText(text, language)}
                </Text>
              </Column>
            </Row>
          </GlowCard>
        ))}
      </Row>
    </Column>
  )
}
