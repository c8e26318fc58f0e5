/*
 * Loads the definition of the `ad_copy_generator` tool and, once it is there, renders the ad
 * screen with it and the start values passed in.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { AdCopyScreen } from './AdCopyScreen.tsx'
import type { AdStart } from './ad-copy-screen-state.ts'

/** Writes ads, at the address of the tool's own. */
export function AdCopyToolPage(start: AdStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="ad_copy_generator" title={copyText('متن تبلیغاتی')}>
      {(tool) => <AdCopyScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
