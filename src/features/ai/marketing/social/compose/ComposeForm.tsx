/*
 * Lays out the form in which a post or reel is described, from its topic down to the rarely needed
 * settings. It keeps no state itself: values come from the screen state's form and each change
 * goes back through `state.fill`, so the parts shown by BrandChoice, FormatChoices and
 * MoreSettings work on the same form. Which options and limits apply is decided by the tool's
 * config.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { type AiToolDefinition, findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { countCharacters } from '#ui/format/count-characters.ts'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SocialSignInCard } from '../SocialSignInCard.tsx'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { BrandChoice } from './BrandChoice.tsx'
import { FormatChoices } from './FormatChoices.tsx'
import { MoreSettings } from './MoreSettings.tsx'

interface ComposeFormProps {
  tool: AiToolDefinition
  state: SocialContentScreenState
}

/** What the post is about, and how it should be. */
export function ComposeForm({ tool, state }: ComposeFormProps) {
  const copyText = useCopyText()
  // `from` is the earlier run that the user goes on with. The line about it shows only when no
  // text was handed over with it; the topic may then stay empty, since `formProblem` asks for a
  // minimum length only without `from`.
  const { config, form, from, offersBrands } = useNotifierState(state)
  // Whatever action is running blocks the inputs, not just the writing of a post.
  const isBusy = useNotifierState(state.actions).action !== undefined
  // May be missing, hence the fallbacks. An empty label gives way to the built-in heading, while
  // the hint takes the config's placeholder first, even an empty one, and then the tool's. The
  // counter measures the trimmed topic just as `formProblem` does, so "  abc " counts as 3 in
  // both.
  const textInput = findTextInput(tool)
  return (
    <Column gap={20}>
      <AboutTool tool={tool} />
      {from && !state.hasPrefill && (
        <ToneLine icon={AiIcon} tone="accent">
          {copyText('متن نتیجهٔ قبلی شما منبع این محتوا است.')}
        </ToneLine>
      )}
      <Column gap={8}>
        <Text as="h2" type="heading-6" onPage>
          {textInput?.label || copyText(config.isReel ? 'موضوع ریلز' : 'موضوع یا توضیح پست')}
        </Text>
        <TextInputCard
          value={form.topic}
          onChange={(topic) => state.fill({ topic })}
          hint={config.placeholder ?? textInput?.placeholder ?? ''}
          minLines={6}
          maxLines={8}
          maxChars={config.maxChars}
          count={countCharacters(form.topic.trim())}
          disabled={isBusy}
          onPaste={() => state.actions.clearError()}
          data-testid="social-text"
        />
        <GuestRuns tool={tool} actions={state.actions} />
      </Column>
      <TitledChoice
        name="objective"
        title={copyText('هدف')}
        options={config.objectives}
        selected={form.objective}
        onChange={(objective) => state.fill({ objective })}
        disabled={isBusy}
      />
      <TitledChoice
        name="tone"
        title={copyText('لحن')}
        options={config.tones}
        selected={form.tone}
        onChange={(tone) => state.fill({ tone })}
        disabled={isBusy}
      />
      <FormatChoices state={state} disabled={isBusy} />
      {offersBrands && <BrandChoice state={state} disabled={isBusy} />}
      <Expander
        title={
          <Text type="heading-6" onPage>
            {copyText('تنظیمات بیشتر')}
          </Text>
        }
        data-testid="social-more"
      >
        <MoreSettings state={state} disabled={isBusy} />
      </Expander>
      <SocialSignInCard tool={tool} config={config} />
    </Column>
  )
}
