/*
 * Loads the career tool's definition and renders CareerProfileScreen from the loader's callback,
 * so the screen can rely on having a tool.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { careerTool } from '../career-tool-config.ts'
import { CareerProfileScreen } from './CareerProfileScreen.tsx'

export function CareerProfilePage() {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={careerTool} title={copyText('پروفایل شغلی')}>
      {(tool) => <CareerProfileScreen tool={tool} />}
    </AiToolLoader>
  )
}
