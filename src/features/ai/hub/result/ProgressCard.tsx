import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiRunProgress } from '../runs/ai-tool-run.ts'
import { RunProgressPanel } from './RunProgressPanel.tsx'

interface ProgressCardProps {
  label: string
  progress?: AiRunProgress | null
  /** The way out for whoever has waited long enough. */
  children?: ReactNode
  /** Below all that. */
  note?: ReactNode
}

/** What a tool is busy with, and how far it is where that is known. */
export function ProgressCard({ label, progress, children, note }: ProgressCardProps) {
  if (progress) {
    return (
      <RunProgressPanel progress={progress} label={label} note={note}>
        {children}
      </RunProgressPanel>
    )
  }
  return (
    <AppCard padding={12} fill="accent-soft" edge="accent" data-testid="tool-progress">
      <Row gap={12} role="status">
        <Spinner size={20} stroke={2} />
        <Text style={{ flex: 1 }}>{wrapLtrRuns(label)}</Text>
        {children}
      </Row>
      {note}
    </AppCard>
  )
}
