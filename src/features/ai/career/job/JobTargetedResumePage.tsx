/*
 * Loads the definition of the career tool and passes it to JobTargetedResumeScreen together with
 * the values the page was opened with. The screen is rendered from the loader's callback, so it
 * has a tool from its first render.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { careerTool } from '../career-tool-config.ts'
import { JobTargetedResumeScreen } from './JobTargetedResumeScreen.tsx'
import type { JobStart } from './job-targeted-resume-state.ts'

export function JobTargetedResumePage(start: JobStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={careerTool} title={copyText('رزومه برای فرصت شغلی')}>
      {(tool) => <JobTargetedResumeScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
