/*
 * Leads through the making of a telephone menu, one step at a time. `IvrGeneratorState` holds
 * everything: its own values say which step is shown, `document` has the project and `actions`
 * what is under way. The page subscribes to all three and draws the view of the current step
 * between the step bar and the buttons. A project named by its id has to be read first; until then
 * there is a skeleton or the failure. Meanwhile the page's location is kept in line with the
 * project.
 */
import { useEffect, useRef } from 'react'
import { useIsOnTop, useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { StepBar } from '#features/ai/hub/input/StepBar.tsx'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { WayOnContext } from '#ui/status/WayOnContext.ts'
import { Text } from '#ui/text/Text.tsx'
import { IvrGeneratorState, type IvrStep, ivrSteps } from './ivr-generator-state.ts'
import { ivrLocation, ivrPath } from './locations.ts'
import { Notice } from './Notice.tsx'
import { OutputStep } from './output/OutputStep.tsx'
import { wayToNewProject } from './project/NewProjectButton.tsx'
import { ProjectsButton } from './project/ProjectsButton.tsx'
import { SaveStatus } from './project/SaveStatus.tsx'
import { StepButtons } from './StepButtons.tsx'
import { MusicStep } from './sound/MusicStep.tsx'
import { ScriptStep } from './sound/ScriptStep.tsx'
import { VoiceStep } from './sound/VoiceStep.tsx'
import { BusinessStep } from './start/BusinessStep.tsx'
import { KindStep } from './start/KindStep.tsx'

/**
 * The `Record` makes the compiler ask for a label, and below for a view, whenever a step is added.
 * The labels go through `copyText` only when they are drawn.
 */
const stepLabels: Record<IvrStep, string> = {
  kind: 'نوع پیام',
  business: 'کسب‌وکار',
  script: 'متن',
  voice: 'گوینده',
  music: 'موسیقی',
  output: 'خروجی',
}

/**
 * All views take the same props as `KindStep`, so the page can draw whichever it is without
 * knowing it.
 */
const stepViews: Record<IvrStep, typeof KindStep> = {
  kind: KindStep,
  business: BusinessStep,
  script: ScriptStep,
  voice: VoiceStep,
  music: MusicStep,
  output: OutputStep,
}

/** A telephone menu in six steps, from the kind of its messages to the files. */
export function IvrGenerator({ tool, projectId }: { tool: AiToolDefinition; projectId?: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  // The state belongs to one project. `IvrToolScreen` uses the project's id as the key of this
  // component, so another project mounts it anew with a state of its own.
  const [values, state] = useToolState(tool, (tool) => new IvrGeneratorState(container, tool, projectId))
  const { project, stored, hasChanged } = useNotifierState(state.document)
  const { isRun, action } = useNotifierState(state.actions)
  const { step, openingFailure, elsewhere } = values
  // A page without a project counts as begun only once something has changed in it; just opening
  // the tool leaves its location alone.
  const isNew = projectId === undefined && hasChanged
  // A stored project has its own location, one that is begun but not stored yet has the tool's
  // path, and otherwise there is nothing to rename to.
  useOwnLocation(stored ? ivrLocation(stored.id) : isNew ? ivrPath : undefined, elsewhere)

  const top = useRef<HTMLDivElement>(null)
  // Brings the start of the page into view whenever the step changes, since the buttons that lead
  // on are at its end. The target is an empty element whose scroll margin leaves 12 pixels above
  // it.
  useEffect(() => reveal(top.current, 'start'), [step])

  // A new project can be edited at once. One with an id waits for `stored`, so nobody edits an
  // empty form in place of a project that is still being read.
  const isOpen = projectId === undefined || stored !== undefined
  const StepView = stepViews[step]
  // Without messages, only the steps up to the current one can be tapped: at index 2 these are 0
  // to 2, but not 3. A single message opens all of them. Progress is hidden on the output step
  // while a run goes on. A project that wasn't found doesn't insist on a retry, and the way to a
  // new project is given along with the error.
  return (
    <PageFrame
      title={tool.name || copyText('ساخت صدای تلفن گویا')}
      actions={useToolAccess(tool) === 'customer' && <ProjectsButton state={state} />}
      dragHidesKeyboard
    >
      <div ref={top} style={{ scrollMarginBlock: 12 }} />
      <ActionProgress
        slug={tool.slug}
        actions={state.actions}
        isHidden={step === 'output' && isRun}
        isBinding={action === 'build'}
        // The user wanted it so.
        warnings={['cancelled']}
      />
      {!isOpen && openingFailure && (
        <WayOnContext value={wayToNewProject}>
          <ErrorStateView
            error={openingFailure}
            onRetry={() => void state.openProject()}
            alwaysRetry={openingFailure.kind !== 'NOT_FOUND'}
          />
        </WayOnContext>
      )}
      {!isOpen && !openingFailure && <SkeletonList />}
      {isOpen && (
        <Column gap={16}>
          <Column gap={4}>
            <StepBar
              steps={ivrSteps.map((key, index) => ({
                key,
                label: copyText(stepLabels[key]),
                isReachable: index <= ivrSteps.indexOf(step) || project.messages.length > 0,
              }))}
              current={step}
              onSelect={(step) => state.goTo(step)}
              disabled={false}
            />
            <SaveStatus document={state.document} />
          </Column>
          <StepView tool={tool} state={state} />
          {step !== 'output' && <Notice state={state} />}
          <StepButtons state={state} />
          <Text type="body-3" color="text-muted" align="center" lineHeight={1.7}>
            {copyText('این ابزار فایل صوتی تلفن گویا می‌سازد؛ به خط تلفن وصل نمی‌شود و تماس را پاسخ نمی‌دهد.')}
          </Text>
        </Column>
      )}
    </PageFrame>
  )
}

/** After a reload the same project is to be found, also one that has begun here; another one opens in its place. */
function useOwnLocation(own: string | undefined, elsewhere: string | undefined) {
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  const { id: pageId, path, location } = usePage()
  // Only a page at the tool's own path is renamed. Once its location equals `own` this is false
  // again, so the effect doesn't repeat itself.
  const isOutdated = own !== undefined && path === ivrPath && location !== own
  useEffect(() => {
    if (isOutdated) navigator.rename(pageId, own)
  }, [isOutdated, own, pageId, navigator])
  useEffect(() => {
    // `replaceTop` acts on whichever page is on top. Without waiting for `isOnTop`, a page opened
    // above this one would be replaced instead.
    if (elsewhere && isOnTop) navigator.replaceTop(ivrLocation(elsewhere))
  }, [elsewhere, isOnTop, navigator])
}
