import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { CommunicationConfig } from '../letters/communication-config.ts'
import { WritingPreferencesForm } from './WritingPreferencesForm.tsx'
import { writingPreferencesProvider } from './writing-preferences.ts'

/** The user's signature and habits, for letters and e-mails. */
export function WritingPreferencesPage({ tool: slug }: { tool: string }) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={slug} title={copyText('امضا و ترجیح‌های نوشتن')}>
      {(tool) => <WritingPreferencesScreen tool={tool} />}
    </AiToolLoader>
  )
}

function WritingPreferencesScreen({ tool }: { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const config = CommunicationConfig.fromTool(tool)
  const preferences = writingPreferencesProvider(config.preferencesPath)
  return (
    <PageFrame title={copyText('امضا و ترجیح‌های نوشتن')} dragHidesKeyboard>
      <AsyncValueView value={useWatch(preferences)} onRetry={() => container.invalidate(preferences)}>
        {(stored) => <WritingPreferencesForm stored={stored} config={config} />}
      </AsyncValueView>
    </PageFrame>
  )
}
