import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { ResearchWriterScreen } from './ResearchWriterScreen.tsx'
import { type ResearchTool, writerTitle } from './research-tool.ts'
import type { WriterStart } from './research-writer-screen-state.ts'

/** Writes researches or articles, at the address of the tool's own. */
export function ResearchWriterToolPage({ slug, ...start }: WriterStart & { slug: ResearchTool }) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={slug} title={copyText(writerTitle(slug === 'research_writer'))}>
      {(tool) => <ResearchWriterScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
