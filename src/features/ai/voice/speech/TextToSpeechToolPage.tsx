import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { TextToSpeechScreen } from './TextToSpeechScreen.tsx'
import type { SpeechStart } from './text-to-speech-state.ts'

/** Reads texts aloud, at the address of the tool's own. */
export function TextToSpeechToolPage(start: SpeechStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="text_to_speech" title={copyText('تبدیل متن به صدا')}>
      {(tool) => <TextToSpeechScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
