/*
 * Has `AiToolLoader` find the translator by its fixed slug and, once the tool is there, shows the
 * screen with the start values it was given.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { TranslatorScreen } from './TranslatorScreen.tsx'
import { translatorSlug, translatorTitle } from './translator-config.ts'
import type { TranslatorStart } from './translator-state.ts'

/** The translator, at the address of its own. */
export function TranslatorToolPage(start: TranslatorStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={translatorSlug} title={copyText(translatorTitle)}>
      {(tool) => <TranslatorScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
