/*
 * Loads the tool that belongs to a slug and then shows the writer's screen with it. The loader's
 * title is derived from the slug, and the remaining props pass through unchanged as the screen's
 * start values.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { CommunicationWriterScreen } from './CommunicationWriterScreen.tsx'
import { writerTitle } from './communication-config.ts'
import type { WriterStart } from './communication-writer-screen-state.ts'

/** Writes e-mails or letters, at the address of the tool's own. */
export function CommunicationWriterToolPage({ tool: slug, ...start }: WriterStart & { tool: string }) {
  // `slug` is the `tool` prop renamed, which leaves that name free for the loaded definition
  // below.
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={slug} title={copyText(writerTitle(slug))}>
      {(tool) => <CommunicationWriterScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
