/*
 * Draws the last step: the phone system, free previews, the quote, the running build and the
 * finished files. It keeps no state of its own but follows four notifiers, for the generator, its
 * document, its actions and its output, and sends presses back to them. One place on the page
 * shows the run's progress, else a quote that fits the document's present revision, else the
 * button that asks for a quote. An edit that changes the revision therefore takes the old price
 * off the page.
 */
import { useRef } from 'react'
import { readMapField, readStringOrNull } from '#core/api/json.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { openSignupForTool } from '#features/ai/hub/access/open-signup-for-tool.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { askOption } from '#features/ai/hub/result/ask-option.tsx'
import { CallOffButton } from '#features/ai/hub/result/CallOffButton.tsx'
import { ProgressCard } from '#features/ai/hub/result/ProgressCard.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { PhoneIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { inOneLine } from '#ui/text/in-one-line.ts'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState, IvrStepProps } from '../ivr-generator-state.ts'
import { Notice } from '../Notice.tsx'
import { exportSystem } from '../records/ivr-project.ts'
import type { IvrRender } from '../records/ivr-render.ts'
import { FilesCard } from './FilesCard.tsx'
import { Previews } from './Previews.tsx'
import { QuoteCard } from './QuoteCard.tsx'

/** From the finished texts to the files: previews, the price, the build. */
export function OutputStep({ tool, state }: IvrStepProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { project, revision } = useNotifierState(state.document)
  const { isRun } = useNotifierState(state.actions)
  const { quote, render } = useNotifierState(state.output)
  // Finds nothing where the config does not list the project's system; the subtitle and the line
  // about file kinds are then left out.
  const system = config.systems.find(({ key }) => key === exportSystem(project))
  // A profile without a label in the config is shown by its own key.
  const fileKinds = system?.profiles.map((profile) => config.profileLabels.get(profile) ?? profile)
  const completed = project.renders.filter(({ status }) => status === 'completed')
  // The render held by the output comes first, otherwise the first completed one in the project's
  // list. With version 3 unfinished and version 2 completed, version 2 is shown. If the output
  // holds a render that is not completed, no files card appears, even though an older one has
  // files.
  const shown = render ?? completed[0]

  // Points at the div around the card, not at the card. FilesCard is keyed by render and mounted
  // anew for another version, while the div stays the same element.
  const files = useRef<HTMLDivElement>(null)
  // Offered only for completed renders. The list may be far below the card, so the page moves back
  // up to it.
  const choose = (render: IvrRender) => {
    state.output.show(render)
    reveal(files.current, 'start')
  }

  return (
    <Column gap={16}>
      <AppCard padding={0}>
        <ActionRow
          icon={PhoneIcon}
          title={copyText('سیستم تلفنی شما')}
          subtitle={system?.label}
          onPress={() => void chooseSystem(state)}
          data-testid="ivr-system"
        />
      </AppCard>
      {fileKinds && (
        <Text type="body-3" color="text-muted" lineHeight={1.7} onPage>
          {`${copyText('فایل‌ها')}: ${fileKinds.map(inOneLine).join('، ')}`}
        </Text>
      )}
      {config.features.has('preview') && project.messages.length > 0 && <Previews state={state} />}
      {isRun && <RunCard state={state} />}
      {!isRun && quote?.revision === revision && <QuoteCard state={state} quote={quote} />}
      {!isRun && quote?.revision !== revision && (
        <QuoteButton tool={tool} state={state} hasFiles={shown?.status === 'completed'} />
      )}
      <Notice state={state} />
      {shown?.status === 'completed' && (
        <div ref={files} style={{ scrollMarginBlock: 12 }}>
          <FilesCard key={shown.id} state={state} render={shown} />
        </div>
      )}
      {project.renders.length > 1 && (
        <Column gap={8}>
          <Text as="h2" type="heading-6" onPage>
            {copyText('نسخه‌های قبلی')}
          </Text>
          <AppCard padding={0}>
            {project.renders.map((render) => (
              <ActionRow
                key={render.id}
                title={copyText('نسخهٔ {n}', { n: render.version })}
                subtitle={render.statusLabel}
                onPress={render.status === 'completed' ? () => choose(render) : undefined}
                data-testid={`ivr-render-${render.version}`}
              />
            ))}
          </AppCard>
        </Column>
      )}
    </Column>
  )
}

/** With files on the page it is only for whoever has changed something. */
function QuoteButton({ tool, state, hasFiles }: IvrStepProps & { hasFiles: boolean }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const access = useToolAccess(tool)
  const { action } = useNotifierState(state.actions)
  // A guest gets no quote: the same button leads to sign-up, with the tool's slug handed along.
  // While access is changing the button has no handler, as neither path is settled yet.
  const isGuest = access === 'guest'
  const press = isGuest
    ? () => openSignupForTool(state.container, navigator, tool.slug)
    : () => void state.output.requestQuote()
  return (
    <AppButton
      variant={hasFiles ? 'secondary' : 'primary'}
      label={copyText(isGuest ? 'ورود و ساخت فایل نهایی' : 'محاسبهٔ هزینه و ساخت')}
      loading={action === 'quote'}
      onPress={action === undefined && access !== 'changing' ? press : undefined}
      data-testid="ivr-quote"
    />
  )
}

/** How far a build or a preview is. What still waits for its turn can be called off. */
function RunCard({ state }: { state: IvrGeneratorState }) {
  const copyText = useCopyText()
  // The busy label fills in until there is a run with a stage label of its own.
  const { action, run, busyLabel = '' } = useNotifierState(state.actions)
  // Set only while the run is queued and its raw options name a render. Once the run leaves the
  // queue this is null and the cancel button goes. A build has no CallOffButton, so cancelRender
  // is its only way out here.
  const renderId = run?.status === 'queued' ? readStringOrNull(readMapField(run.raw, 'options'), 'render_ref') : null
  return (
    <Column gap={4}>
      <ProgressCard label={run?.stageLabel ?? busyLabel} progress={run?.progress}>
        {action !== 'build' && <CallOffButton actions={state.actions} />}
      </ProgressCard>
      {renderId && (
        <AppButton
          variant="ghost"
          label={copyText('لغو')}
          onPress={() => void state.output.cancelRender(renderId)}
          data-testid="ivr-cancel"
        />
      )}
    </Column>
  )
}

async function chooseSystem(state: IvrGeneratorState) {
  // The custom system cannot be picked here. A project that already has it still shows its label
  // in the row, which searches the full list.
  const systems = state.state.config.systems.filter(({ key }) => key !== 'custom')
  const system = await askOption(
    state.container,
    copyText('سیستم تلفنی'),
    systems,
    exportSystem(state.document.state.project),
  )
  // Undefined means that nothing was chosen. The page may have closed while the question stood
  // open, hence the check after the wait. The whole export setting is replaced, so other keys
  // under it do not survive.
  if (system !== undefined && state.isOpen) state.changeSetting('export', { system })
}
