import { useState } from 'react'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { buildAiFeatureEntries } from '../tools/ai-feature-entry.ts'
import { aiToolCatalogueProvider } from '../tools/providers.ts'
import { AiToolsCatalogue } from './AiToolsCatalogue.tsx'
import type { AiToolCategory } from './tool-search.ts'

/** All AI tools, to look through and to search. */
export function AiToolsCatalogScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const [searchText, setSearchText] = useState('')
  const [category, setCategory] = useState<AiToolCategory>('all')
  const [failedPull, setFailedPull] = useState<unknown>()
  const { value: tools, error } = useWatch(aiToolCatalogueProvider)
  const pull = () => container.reload(aiToolCatalogueProvider).catch(setFailedPull)

  let content = <SkeletonList />
  // When the list only fails to load again by itself, the user keeps what is there.
  if (error !== undefined && (!tools || error === failedPull)) {
    const retry = () => container.invalidate(aiToolCatalogueProvider)
    content = <ErrorStateView error={error} onRetry={retry} alwaysRetry />
  } else if (tools) {
    const search = { searchText, setSearchText, category, setCategory }
    content = <AiToolsCatalogue entries={buildAiFeatureEntries(tools)} {...search} />
  }
  return (
    <PageFrame title={copyText('ابزارهای هوش مصنوعی')} maxWidth={920} onRefresh={pull} dragHidesKeyboard>
      {content}
    </PageFrame>
  )
}
