import { useNotifierState } from '#core/state/react.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { CallOffButton } from '#features/ai/hub/result/CallOffButton.tsx'
import { WaitingNote } from '#features/ai/hub/result/WaitingNote.tsx'
import { ResearchStageList } from './ResearchStageList.tsx'
import { isBeingWritten } from './records/written-document.ts'
import type { WriterViewProps } from './research-writer-screen-state.ts'

const researchStages = ['searching', 'fetching_sources', 'evaluating_sources', 'extracting_evidence']

/** What the server does just now, for the user or on a text that was begun elsewhere, or why it did not. */
export function WritingProgress({ tool, config, state }: WriterViewProps) {
  const { action, run } = useNotifierState(state.actions)
  const { step } = useNotifierState(state)
  const document = useNotifierState(state.document)

  const isBuilding = action === undefined && document !== undefined && isBeingWritten(document)
  const { stage = null, stageLabel = null } = (isBuilding ? document : run) ?? {}
  const isResearching = config.isResearch ? isBuilding || run !== undefined : researchStages.includes(stage ?? '')
  // Over a text or an outline the stages would take too much room.
  const showsStages = step === 'start' && isResearching
  return (
    <>
      <ActionProgress
        slug={tool.slug}
        actions={state.actions}
        waitingLabel={isBuilding && (stageLabel ?? tool.busyLabel ?? '…')}
        isHidden={showsStages}
      />
      {showsStages && (
        <div style={{ paddingBlockEnd: 16 }}>
          <ResearchStageList
            stages={config.stages}
            current={stage ?? config.stages[0]}
            label={stageLabel}
            note={<WaitingNote actions={state.actions} />}
          >
            <CallOffButton actions={state.actions} />
          </ResearchStageList>
        </div>
      )}
    </>
  )
}
