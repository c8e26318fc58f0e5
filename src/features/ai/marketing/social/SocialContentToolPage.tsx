/*
 * Turns the slug from the address into a tool definition and opens the screen with it. The title
 * comes from the slug, so it needs no definition; the other start values pass through untouched.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { SocialContentScreen } from './SocialContentScreen.tsx'
import type { SocialContentStart } from './social-content-screen-state.ts'
import { socialToolTitle } from './social-tool-title.ts'

/** Writes captions or scripts, at the address of the tool's own. */
export function SocialContentToolPage({ tool: slug, ...start }: SocialContentStart & { tool: string }) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={slug} title={copyText(socialToolTitle(slug))}>
      {(tool) => <SocialContentScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
