import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { StartIntroduction } from '#features/ai/hub/input/StartIntroduction.tsx'
import { findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon, BoltIcon, Icon, SettingsIcon } from '#ui/icons.tsx'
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
  const input = findTextInput(tool)
  return (
    <Column gap={16}>
      <StartIntroduction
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
      <StartButtons {...props} />
    </Column>
  )
}

function MoreSettings({ config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const { form } = useNotifierState(state)
  const isBusy = useNotifierState(state.actions).action !== undefined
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

function StartButtons({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const isCustomer = useToolAccess(tool) === 'customer'
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  const press = (name: 'research' | 'quick' | 'outline', isOffered = true) =>
    action === name || (action === undefined && isOffered) ? () => void state.startFromSources(name) : undefined

  if (config.isResearch) {
    return (
      <>
        <AppButton
          label={tool.submitLabel || copyText('شروع تحقیق')}
          icon={AiIcon}
          loading={action === 'research'}
          onPress={press('research', !isUsedUp)}
          data-testid="writing-start"
        />
        {isUsedUp && <WriterSignInCard config={config} />}
      </>
    )
  }
  return (
    <>
      <Column gap={8}>
        {(hasAction(config, 'outline') || config.actions.length === 0) && (
          <AppButton
            label={copyText('ساخت ساختار مقاله')}
            icon={AiIcon}
            loading={action === 'outline'}
            onPress={press('outline', !isUsedUp)}
            data-testid="writing-start"
          />
        )}
        {hasAction(config, 'quick') && isCustomer && (
          <AppButton
            variant="secondary"
            label={copyText('نگارش سریع')}
            icon={BoltIcon}
            loading={action === 'quick'}
            onPress={press('quick')}
            data-testid="writing-quick"
          />
        )}
      </Column>
      {(config.signInToWrite || !isCustomer) && <WriterSignInCard config={config} />}
    </>
  )
}
