/*
 * Shows one resume for editing or, as long as there is none, a skeleton, a sign-in card or an
 * error with a retry. The state made through `useToolState` owns the document, the running
 * actions, the preview and the typed texts. The views below get that same object together with the
 * resume, so a change made in one of them reaches the others through it. Two effects tie it to
 * navigation: coming back on top reloads the document, and a resume made by a run is pushed as a
 * page of its own.
 */
import { useEffect } from 'react'
import { unlessRefused } from '#core/api/unless-refused.ts'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { resumeBuilderLocation, resumeLocation } from '../locations.ts'
import { resumeName } from '../resume-name.ts'
import { ResumeSections } from './fields/ResumeSections.tsx'
import { ResumeEditorState } from './resume-editor-state.ts'
import { AiTiles } from './view/AiTiles.tsx'
import { AtsCard } from './view/AtsCard.tsx'
import { PreviewCard } from './view/PreviewCard.tsx'
import { ResumeFiles } from './view/ResumeFiles.tsx'
import { ResumeHead } from './view/ResumeHead.tsx'
import { ResumeMenu } from './view/ResumeMenu.tsx'
import { ReviewResult } from './view/ReviewResult.tsx'
import { SavingStatus } from './view/SavingStatus.tsx'
import { Variants } from './view/Variants.tsx'

interface ResumeEditorScreenProps {
  tool: AiToolDefinition
  resumeId: string
}

/** One resume: how it looks, what the AI can do with it, its texts and its files. */
export function ResumeEditorScreen({ tool, resumeId }: ResumeEditorScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // The factory closes over `resumeId`, and the page keys this screen by that id, so one state
  // serves one resume for its whole life.
  const [{ loadError, run, madeId }, state] = useToolState(
    tool,
    (tool) => new ResumeEditorState(container, tool, resumeId),
  )
  // The document and the actions are notifiers of their own: subscribing to the state's values
  // alone would miss a new version or a finished action.
  const resume = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  useOtherResumes(state, madeId)

  const isGuest = useToolAccess(tool) === 'guest'

  // React needs the same hooks in each render, so they stand above this early return.
  if (!resume) {
    // It may be in the account whose session has ended.
    const mayBeTheirs = isGuest && loadError?.kind === 'NOT_FOUND'
    // One of three bodies shows: the skeleton without an error, the sign-in card for a guest whose
    // load ended in `NOT_FOUND`, and the error view otherwise. A signed-in user with `NOT_FOUND`
    // thus gets the retry and the way to their resumes.
    return (
      <PageFrame title={copyText('رزومه')} scrolls={!loadError || mayBeTheirs}>
        {!loadError && <SkeletonList />}
        {loadError && mayBeTheirs && (
          <ToolSignInCard slug={tool.slug} message={copyText('اگر این رزومه در حساب شماست، برای دیدنش وارد شوید.')} />
        )}
        {loadError && !mayBeTheirs && (
          <ErrorStateView
            error={loadError}
            onRetry={() => void state.load()}
            alwaysRetry
            elsewhere={{ label: copyText('رزومه‌های من'), location: resumeBuilderLocation }}
          />
        )}
      </PageFrame>
    )
  }
  const parts = { tool, state, resume }
  // While the AI writes, a resume without content has a skeleton under the progress card, and one
  // with content keeps its sections there. `Variants` stands outside the content check, so it is
  // rendered in both cases.
  return (
    <PageFrame
      title={resumeName(resume)}
      actions={
        <>
          <SavingStatus state={state} />
          <ResumeMenu {...parts} />
        </>
      }
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <Column gap={24}>
        <ResumeHead {...parts} />
        {resume.status === 'generating' && <ProgressCard label={copyText('در حال نوشتن رزومه…')} />}
        {resume.status === 'generating' && !resume.hasContent && <SkeletonList />}
        {run && action === undefined && <RunFooter tool={tool} run={run} />}
        {resume.hasContent && (
          <>
            <PreviewCard {...parts} />
            <AiTiles {...parts} />
            <ReviewResult {...parts} />
            <ResumeSections {...parts} />
            <AtsCard {...parts} />
            <ResumeFiles {...parts} />
          </>
        )}
        <Variants {...parts} />
      </Column>
    </PageFrame>
  )
}

/** What a run has made beside this resume opens above it, once the user is here. Whoever comes back may have deleted it. */
function useOtherResumes(state: ResumeEditorState, madeId: string | undefined) {
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  // Runs after mounting on top and at each return to the top, which picks up what changed while
  // another page covered this one.
  useEffect(() => {
    if (isOnTop) void state.document.reload().catch(unlessRefused)
  }, [isOnTop, state])
  useEffect(() => {
    // An id that arrives under another page stays in the state until this page is on top again.
    if (!madeId || !isOnTop) return
    // Has to be cleared before the push: with the id still set, coming back would make `isOnTop`
    // true again and open the same resume once more.
    state.forgetMade()
    void navigator.push(resumeLocation(madeId))
  }, [madeId, isOnTop, navigator, state])
}
