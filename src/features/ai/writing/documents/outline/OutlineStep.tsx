import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openSignupForTool } from '#features/ai/hub/access/open-signup-for-tool.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { OutlineRows } from '#features/ai/hub/texts/OutlineRows.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { AiIcon, SignInIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { limitFor } from '../records/research-writer-config.ts'
import { isReady } from '../records/written-document.ts'
import type { WriterViewProps } from '../research-writer-screen-state.ts'
import { WriterSignInCard } from '../WriterSignInCard.tsx'

/** The outline of an article, to be put right before it is written. */
export function OutlineStep({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const { outline, run } = useNotifierState(state)
  const document = useNotifierState(state.document)
  const isBusy = useNotifierState(state.actions).action !== undefined
  return (
    <Column gap={16}>
      <Text color="text-secondary" lineHeight={1.8} onPage>
        {copyText(
          'ساختار مقاله را بازبینی کنید: عنوان بخش‌ها و نکته‌ها را تغییر دهید، بخش اضافه یا حذف کنید و ترتیب را عوض کنید.',
        )}
      </Text>
      <ProseField
        label={copyText('عنوان مقاله')}
        value={outline.title}
        onChange={(title) => state.changeOutline({ title })}
        maxLength={limitFor(config, 'title')}
        showsCounter
        disabled={isBusy}
        data-testid="outline-title"
      />
      <OutlineRows
        rows={outline.rows}
        onChange={(change) => state.changeOutline({ rows: change(state.state.outline.rows) })}
        disabled={isBusy}
        titleLabel={copyText('عنوان بخش')}
        maxTitleLength={limitFor(config, 'heading')}
        kindChoice={(row, choose) => (
          <SegmentedChoice
            name="outline-level"
            items={[
              { value: '2', label: 'H2' },
              { value: '3', label: 'H3' },
            ]}
            selected={row.kind}
            onSelect={choose}
            disabled={isBusy}
          />
        )}
        addLabel={copyText('افزودن بخش')}
        newKind="2"
        maxRows={config.maxSections}
      />
      <GenerateButton tool={tool} config={config} state={state} />
      {document && isReady(document) && (
        <Text type="body-3" color="text-muted">
          {copyText('نگارش دوباره، نسخهٔ تازه‌ای از مقاله می‌سازد؛ نسخهٔ فعلی در «نسخه‌ها» می‌ماند.')}
        </Text>
      )}
      {run && !isBusy && <RunFooter tool={tool} run={run} />}
    </Column>
  )
}

/** Articles are written for customers; a guest signs in and finds the outline as it is. */
function GenerateButton({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const access = useToolAccess(tool)
  const { action } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  if (access === 'guest') {
    return (
      <>
        <WriterSignInCard config={config} />
        <AppButton
          label={copyText('ورود و نگارش مقاله')}
          icon={SignInIcon}
          onPress={isBusy ? undefined : () => openSignupForTool(container, navigator, tool.slug)}
          data-testid="outline-sign-in"
        />
      </>
    )
  }
  if (access !== 'customer' || !hasAction(config, 'generate')) return null
  const isWriting = action === 'generate'
  return (
    <AppButton
      label={copyText('نگارش مقاله از این ساختار')}
      icon={AiIcon}
      haptic
      loading={isWriting}
      onPress={isBusy && !isWriting ? undefined : () => void state.generateFromOutline()}
      data-testid="outline-generate"
    />
  )
}
