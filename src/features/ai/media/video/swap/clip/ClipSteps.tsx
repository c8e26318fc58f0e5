/*
 * Decides which step of the swap is on the page, by a chain of early returns. The timeline comes
 * first, then the clip's progress, then nothing while a photo uploads, then a placeholder while a
 * known project loads. What remains is either the source card or the card for picking a clip,
 * together with what was found in the clip. All of it is read from the notifiers in `state`; the
 * handlers only call back into them, and the next render picks the step anew.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { WarningIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'
import { isAtWork } from '../../job/job-project.ts'
import { TrimTimeline } from '../../trim/TrimTimeline.tsx'
import { SwapPeople } from '../people/SwapPeople.tsx'
import type { SwapProjectProps, SwapProps } from '../swap-props.ts'
import { ClipProgress } from './ClipProgress.tsx'
import { PickCard } from './PickCard.tsx'
import { RetrimButton, SourceCard } from './SourceCard.tsx'

/** From the choice of a clip to the people in it. */
export function ClipSteps({ tool, state }: SwapProps) {
  // Each hook runs before the first return, since React needs the same hooks in the same order on
  // every render.
  const project = useNotifierState(state.job.project)
  const { projectId, projectFailure } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { progress } = useNotifierState(state.job.uploads)
  const { clip, part, isTrimming, isPreparing } = useNotifierState(state.clip)
  // `retrim` leaves the finished project in place, so this has to stand before the checks on the
  // project, or the source card would cover the timeline. The key gives each picked clip a fresh
  // timeline, even when the same file is picked twice.
  if (clip && isTrimming) {
    return (
      <TrimTimeline
        key={clip.number}
        file={clip.file}
        duration={clip.seconds}
        editor={tool.editor}
        earlier={part}
        isBusy={action !== undefined}
        onCut={(part) => void state.clip.send(part)}
        onOther={() => void state.clip.pick()}
      />
    )
  }
  // `send` forgets the project before it uploads, so `isPreparing` bridges the time until there is
  // a project whose status can tell.
  if (isPreparing || (project && isAtWork(project))) return <ClipProgress tool={tool} state={state} />
  // Its progress takes the place of the people.
  if (progress) return null
  // Once loading has failed this no longer holds, and the error with its retry button shows above
  // the pick card.
  if (!project && projectId !== undefined && !projectFailure)
    return <SkeletonBlock height={220} radius="var(--radius-lg)" />
  // Made once for both branches: a failed project may have no source, and its message then stands
  // above the pick card.
  const findings = project && <Findings tool={tool} state={state} project={project} />
  return project?.source ? (
    <>
      <SourceCard state={state} source={project.source} isDeadEnd={project.people.length === 0} />
      {findings}
    </>
  ) : (
    <>
      {findings}
      {!project && projectFailure && (
        <ErrorStateView
          error={projectFailure}
          compact
          alwaysRetry={projectFailure.kind !== 'NOT_FOUND'}
          onRetry={() => void state.openProject()}
        />
      )}
      <PickCard tool={tool} state={state} />
      {clip && <RetrimButton state={state} />}
    </>
  )
}

const failed = ['analysis_failed', 'preparation_failed']

function Findings({ tool, state, project }: SwapProjectProps) {
  const copyText = useCopyText()
  const { status, statusLabel, errorMessage, people } = project
  if (status === 'no_faces') {
    return (
      <CalloutCard
        tone="warning"
        icon={WarningIcon}
        message={copyText(
          'چهره‌ای در این بخش از ویدئو پیدا نشد؛ بخشی را انتخاب کنید که چهره‌ها در آن واضح و بزرگ دیده شوند.',
        )}
        data-testid="swap-no-faces"
      />
    )
  }
  if (failed.includes(status)) {
    // The server's own message comes first, then its status label, then the general text; an empty
    // one is passed over.
    return (
      <CalloutCard
        tone="warning"
        icon={WarningIcon}
        message={wrapLtrRuns(errorMessage || statusLabel || copyText('آماده‌سازی ویدئو انجام نشد؛ دوباره تلاش کنید.'))}
        data-testid="swap-failed"
      />
    )
  }
  // Compared with 0 because React would print a bare `0`, while it renders nothing for `false`.
  return people.length > 0 && <SwapPeople tool={tool} state={state} project={project} />
}
