/*
 * Builds the first step of the writer, where the user states the topic, the settings and the
 * sources. Its parts share one `state`: each field reads its value from the form there and writes
 * back with `state.fill`, so no field keeps a copy here. `config.isResearch` decides which
 * settings and wordings appear, while sources and further settings are offered for both kinds.
 * Starting the run is not done in this step's own markup.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { Icon, SettingsIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { WriterViewProps } from '../research-writer-screen-state.ts'
import { WriterSignInCard } from '../WriterSignInCard.tsx'
import { ArticleSettings } from './ArticleSettings.tsx'
import { ChoiceField } from './ChoiceField.tsx'
import { ResearchSettings } from './ResearchSettings.tsx'
import { SourcesCard } from './SourcesCard.tsx'

/** What is to be written, from which sources, and how. */
export function StartStep(props: WriterViewProps) {
  const { tool, config, state } = props
  const copyText = useCopyText()
  const { form } = useNotifierState(state)
  const { isResearch } = config
  // An article tool shows the sign-in card to whoever is not a customer, and to customers as well
  // when `signInToWrite` is set. Research never shows it here.
  const isCustomer = useToolAccess(tool) === 'customer'
  // The tool may have no text input, hence the fallbacks below. An empty label gives way to the
  // built-in one because of `||`, whereas an empty `config.placeholder` is kept because of `??`. A
  // `maxChars` of 0 becomes undefined, so it isn't passed on as a limit of zero characters.
  const input = findTextInput(tool)
  return (
    <Column gap={16}>
      <AboutTool
        tool={tool}
        sourceNote={state.continuesResult && copyText('متن نتیجهٔ قبلی شما به‌عنوان منبع استفاده می‌شود.')}
      />
      <Column gap={4}>
        <ProseField
          label={input?.label || copyText(isResearch ? 'پرسش یا موضوع تحقیق' : 'موضوع مقاله')}
          hint={config.placeholder ?? input?.placeholder}
          value={form.topic}
          onChange={(topic) => state.fill({ topic })}
          minLines={2}
          maxLines={4}
          maxLength={input?.maxChars || undefined}
          data-testid="writing-topic"
        />
        <GuestRuns tool={tool} actions={state.actions} />
      </Column>
      {isResearch ? <ResearchSettings {...props} /> : <ArticleSettings {...props} />}
      <SourcesCard {...props} />
      <MoreSettings {...props} />
      {!isResearch && (config.signInToWrite || !isCustomer) && <WriterSignInCard config={config} />}
    </Column>
  )
}

/**
 * These three settings apply to research and articles alike: `settingsInput` puts language,
 * citation style and the trimmed instruction into the input of both.
 */
function MoreSettings({ config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const { form } = useNotifierState(state)
  // Only the two choices are disabled during an action; the instruction can still be typed.
  const isBusy = useNotifierState(state.actions).action !== undefined
  // The kind of writing changes just the example in the hint, not the form field behind it.
  const example = config.isResearch
    ? 'مثلاً: روی منابع رسمی ایران تمرکز کن'
    : 'مثلاً: با مثال‌های کاربردی برای کسب‌وکارهای کوچک'
  return (
    <Expander
      data-testid="writing-more"
      title={
        <Row gap={8}>
          <Icon icon={SettingsIcon} size={20} color="readable-accent" />
          <Text color="readable-accent" onPage>
            {copyText('تنظیمات بیشتر')}
          </Text>
        </Row>
      }
    >
      <Column gap={16} padding={{ y: 10 }}>
        <ChoiceField
          label={copyText('زبان')}
          options={config.languages}
          selected={form.language}
          onSelect={(language) => state.fill({ language })}
          disabled={isBusy}
          data-testid="writing-language"
        />
        <ChoiceField
          label={copyText('سبک ارجاع')}
          options={config.citationStyles}
          selected={form.citationStyle}
          onSelect={(citationStyle) => state.fill({ citationStyle })}
          disabled={isBusy}
          data-testid="writing-citation-style"
        />
        <ProseField
          label={copyText('توضیح بیشتر (اختیاری)')}
          hint={copyText(example)}
          value={form.instruction}
          onChange={(instruction) => state.fill({ instruction })}
          maxLines={3}
          maxLength={500}
          data-testid="writing-instruction"
        />
      </Column>
    </Expander>
  )
}
