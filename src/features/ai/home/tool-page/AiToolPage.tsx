import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { type AiToolPageProps, buildAiToolScreen } from './build-ai-tool-screen.tsx'

/** Any tool that has no page of its own, by its slug. */
export function AiToolPage({ slug, ...page }: AiToolPageProps) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={slug} title={copyText('هوش مصنوعی')}>
      {(tool) => buildAiToolScreen(tool, page)}
    </AiToolLoader>
  )
}
