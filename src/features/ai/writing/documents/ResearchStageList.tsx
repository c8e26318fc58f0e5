import { type ReactNode, useState } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CheckIcon, Icon, RecordIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

const stageTexts = new Map([
  ['queued', 'در صف'],
  ['planning', 'در حال طراحی تحقیق'],
  ['searching', 'در حال جست‌وجوی منابع'],
  ['fetching_sources', 'در حال خواندن منابع'],
  ['evaluating_sources', 'در حال بررسی منابع'],
  ['extracting_evidence', 'در حال استخراج شواهد'],
  ['writing', 'در حال نگارش'],
  ['verifying', 'در حال بررسی استنادها'],
])

interface ResearchStageListProps {
  /** In their order. */
  stages: readonly string[]
  current?: string
  /** The server's own words for the current one. */
  label?: string | null
  /** Beside the current one. */
  children?: ReactNode
  /** Below them all. */
  note?: ReactNode
}

/** How far a research is: what is done, what runs, what will come. */
export function ResearchStageList({ stages, current, label, children, note }: ResearchStageListProps) {
  const copyText = useCopyText()
  const [labels, setLabels] = useState<ReadonlyMap<string, string>>(new Map())
  if (current && label && labels.get(current) !== label) setLabels(new Map(labels).set(current, label))
  const position = stages.indexOf(current ?? '')
  return (
    <AppCard padding={16} fill="accent-soft" edge="accent" data-testid="research-stages">
      <Column gap={12}>
        {stages.map((stage, index) => {
          const isCurrent = index === position
          const isPast = index < position
          return (
            <Row key={stage} gap={12} aria-current={isCurrent ? 'step' : undefined}>
              {isCurrent ? (
                <Spinner size={20} stroke={2} />
              ) : (
                <Icon
                  icon={isPast ? CheckIcon : RecordIcon}
                  size={20}
                  color={isPast ? 'success' : 'text-muted'}
                  thin={!isPast}
                />
              )}
              <Text
                weight={isCurrent ? 700 : undefined}
                color={isCurrent ? 'text' : isPast ? 'text-secondary' : 'text-muted'}
                style={{ flex: 1 }}
              >
                {wrapLtrRuns(labels.get(stage) ?? copyText(stageTexts.get(stage) ?? stage))}
              </Text>
              {isCurrent && children}
            </Row>
          )
        })}
        {note}
      </Column>
    </AppCard>
  )
}
