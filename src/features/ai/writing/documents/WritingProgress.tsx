import { useNotifierState } from '#core/state/react.ts'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { ResearchStageList } from './ResearchStageList.tsx'
import { isBeingWritten } from './records/written-document.ts'
import type { WriterViewProps } from './research-writer-screen-state.ts'
import styles from './WritingProgress.module.css'

/** Actions that take so long that one wants to know what happens. */
const longActions = ['open', 'research', 'quick', 'outline', 'generate', 'section']
const researchActions = ['research', 'quick', 'generate']
const researchStages = ['searching', 'fetching_sources', 'evaluating_sources', 'extracting_evidence']

/** What the server does just now, for the user or on a text that was begun elsewhere. */
export function WritingProgress({ tool, config, state }: WriterViewProps) {
  const { action, busyLabel, run } = useNotifierState(state.actions)
  const { status: uploadStatus } = useNotifierState(state.files)
  const document = useNotifierState(state.document)

  const isBuilding = action === undefined && document !== undefined && isBeingWritten(document)
  if (!isBuilding && !longActions.includes(action ?? '')) return null
  const { stage, stageLabel } = isBuilding ? document : (run ?? { stage: null, stageLabel: null })
  const isUploading = !isBuilding && !run && uploadStatus !== undefined && action !== 'open' && action !== 'section'
  const isResearching = config.isResearch && (isBuilding || researchActions.includes(action ?? ''))
  if (!isUploading && (isResearching || researchStages.includes(stage ?? ''))) {
    return <ResearchStageList stages={config.stages} current={stage ?? config.stages[0]} label={stageLabel} />
  }
  const label = stageLabel ?? (isUploading ? uploadStatus : undefined) ?? busyLabel ?? tool.busyLabel ?? '…'
  return (
    <div className={styles.floating}>
      <ProgressCard label={label} />
    </div>
  )
}
