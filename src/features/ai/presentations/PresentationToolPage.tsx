/*
 * Loads the tool under its fixed slug and, once the loader hands over the definition, renders the
 * screen with it; the page's own props pass through unchanged as the start values.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { PresentationToolScreen } from './PresentationToolScreen.tsx'
import type { PresentationStart } from './presentation-builder-state.ts'

/** The presentation maker at the address of its own. */
export function PresentationToolPage(start: PresentationStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="presentation_builder" title={copyText('ساخت پاورپوینت')}>
      {(tool) => <PresentationToolScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
