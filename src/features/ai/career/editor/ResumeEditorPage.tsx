/*
 * Loads the resume tool and hands it to one editor screen; the `key` makes React mount a fresh
 * screen, with fresh state, for another `resumeId`.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { careerTool } from '../career-tool-config.ts'
import { ResumeEditorScreen } from './ResumeEditorScreen.tsx'

export function ResumeEditorPage({ resumeId }: { resumeId: string }) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={careerTool} title={copyText('رزومه')}>
      {(tool) => <ResumeEditorScreen tool={tool} key={resumeId} resumeId={resumeId} />}
    </AiToolLoader>
  )
}
