import { useState } from 'react'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiToolsRepositoryProvider } from '#features/ai/hub/runs/ai-tools-repository.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { aiToolRoutePath } from '#features/ai/hub/tools/ai-tool-route.ts'
import { type AiToolPageProps, buildAiToolScreen } from './build-ai-tool-screen.tsx'

/** Any tool that has no page of its own, by its slug. */
export function AiToolPage({ slug, ...page }: AiToolPageProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // The list that the user comes from has named it already.
  const [name] = useState(() => {
    const listed = container.read(aiToolsRepositoryProvider).readStoredCatalogue()
    return listed?.find((tool) => tool.slug === slug || aiToolRoutePath(tool).endsWith(`/${slug}`))?.name
  })
  return (
    <AiToolLoader slug={slug} title={name || copyText('هوش مصنوعی')}>
      {(tool) => buildAiToolScreen(tool, page)}
    </AiToolLoader>
  )
}
