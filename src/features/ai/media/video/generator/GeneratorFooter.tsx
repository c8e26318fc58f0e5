import { useNotifierState } from '#core/state/react.ts'
import { Column } from '#ui/layout/Column.tsx'
import { JobNotices } from '../parts/JobNotices.tsx'
import { JobPricePanel } from '../parts/JobPricePanel.tsx'
import { type GeneratorPartProps, missingForPrice } from './video-generator-state.ts'

/** What the video costs and the button that has it made: always at hand, since the form is long. */
export function GeneratorFooter({ tool, state }: GeneratorPartProps) {
  const { prompt } = useNotifierState(state)
  const project = useNotifierState(state.job.project)
  return (
    <Column gap={8}>
      <JobNotices job={state.job} />
      <JobPricePanel tool={tool} job={state.job} hint={missingForPrice(tool, prompt, project)} />
    </Column>
  )
}
