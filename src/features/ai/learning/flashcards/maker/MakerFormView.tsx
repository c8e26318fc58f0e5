/*
 * Puts together the form for a new deck: heading, source, settings, remaining guest runs and the
 * button that sends it. Where the start is linked to existing material, a card naming that source
 * takes the place of the source chooser and input. The view holds no state of its own. It reads
 * form and config from the maker state and the running action from state.actions, and the button
 * calls generate, which does the checking.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { Icon, LayersIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { FlashcardMakerState } from '../flashcard-maker-state.ts'
import { CardSettings } from './CardSettings.tsx'
import { availableSources, linkedSource } from './maker-form.ts'
import { SourceInput } from './SourceInput.tsx'

interface MakerFormViewProps {
  tool: AiToolDefinition
  state: FlashcardMakerState
}

/** What a new deck is to be made from, and how. */
export function MakerFormView({ tool, state }: MakerFormViewProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // The actions are a notifier of their own, so they need a second subscription; following the
  // state alone would not redraw the form when an action begins or ends.
  const { action } = useNotifierState(state.actions)
  // Any running action locks the inputs, a review being opened as well as a deck being made. Only
  // generate shows the button as loading.
  const isBusy = action !== undefined
  // An empty label also falls back to the default, because of the || operator. Heading and button
  // share the result.
  const label = tool.submitLabel || copyText('ساخت فلش‌کارت')
  // With a single source there is nothing to choose, so the chips are left out and only its input
  // is shown.
  const sources = availableSources(config)
  return (
    <Column gap={16}>
      <Column gap={6}>
        <IconTitleRow icon={LayersIcon} title={label} />
        <AboutTool tool={tool} />
      </Column>
      {linkedSource(state.start) ? (
        <AppCard padding={16} fill="accent-soft" edge="accent" data-testid="fc-linked">
          <Row gap={12}>
            <Icon icon={LayersIcon} color="readable-accent" />
            <Text>{optionLabel(config.sources, form.source)}</Text>
          </Row>
        </AppCard>
      ) : (
        <>
          {sources.length > 1 && (
            <OptionChipGroup
              label={copyText('منبع')}
              name="source"
              options={sources}
              selected={form.source}
              onChange={(source) => state.setSource(source)}
              disabled={isBusy}
            />
          )}
          <SourceInput state={state} disabled={isBusy} />
        </>
      )}
      <CardSettings state={state} disabled={isBusy} />
      <GuestRuns tool={tool} actions={state.actions} word={copyText('دسته')} />
      <RunButton
        tool={tool}
        actions={state.actions}
        label={label}
        loading={action === 'generate'}
        onPress={() => void state.generate()}
        data-testid="fc-submit"
      />
    </Column>
  )
}
