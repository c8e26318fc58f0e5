import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { approxDurationText } from '#ui/format/clock.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiRunProgress } from '../runs/ai-tool-run.ts'

interface RunProgressPanelProps {
  progress: AiRunProgress
  label?: string | null
  /** As in a `ProgressCard`. */
  children?: ReactNode
  note?: ReactNode
}

/** How far a run is, and how long it will still take. */
export function RunProgressPanel({ progress, label, children, note }: RunProgressPanelProps) {
  const text = progressText(progress)
  const { percent } = progress
  return (
    <AppCard padding={12} fill="accent-soft" edge="accent" data-testid="run-progress">
      <Column gap={8}>
        {label && percent !== null && <Text>{wrapLtrRuns(label)}</Text>}
        <ProgressBar
          label={label || text}
          share={percent === null ? undefined : percent / 100}
          height={8}
          track="border"
        />
        <Row gap={12}>
          <Text color="text-secondary" style={{ flex: 1 }} data-testid="run-progress-text">
            {wrapLtrRuns(text)}
          </Text>
          {children}
        </Row>
        {note}
      </Column>
    </AppCard>
  )
}

export function progressText({ percent, etaSeconds, estimateSeconds }: AiRunProgress): string {
  if (percent === null) {
    const wait = etaSeconds ?? estimateSeconds
    if (wait === null) return copyText('در صف پردازش')
    return copyText('در صف پردازش؛ زمان تقریبی: {t}', { t: approxDurationText(wait) })
  }
  const done = copyText('{n}٪ انجام شد', { n: percent })
  return etaSeconds === null ? done : copyText('{done}؛ {t} مانده', { done, t: approxDurationText(etaSeconds) })
}
