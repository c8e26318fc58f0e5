/*
 * Gets the tool's definition through `AiToolLoader` by its slug and hands it to the screen, which
 * can therefore count on having one.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { careerTool } from '../career-tool-config.ts'
import { ResumeBuilderScreen } from './ResumeBuilderScreen.tsx'

export function ResumeBuilderPage() {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={careerTool} title={copyText('رزومه‌ساز')}>
      {(tool) => <ResumeBuilderScreen tool={tool} />}
    </AiToolLoader>
  )
}
