import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { careerTool } from '../career-tool-config.ts'
import { type JobStart, JobTargetedResumeScreen } from './JobTargetedResumeScreen.tsx'

export function JobTargetedResumePage(start: JobStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={careerTool} title={copyText('رزومه برای فرصت شغلی')}>
      {(tool) => <JobTargetedResumeScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
