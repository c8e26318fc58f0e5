import { useWatch } from '#core/state/react.ts'
import { CreditEstimateChip } from '#features/ai/hub/input/CreditEstimateChip.tsx'
import type { CareerToolConfig } from './career-tool-config.ts'
import { resumeEstimateProvider } from './resumes-repository.ts'

interface ActionEstimateProps {
  config: Pick<CareerToolConfig, 'paths'>
  action: string
  /** The resume that it works on. */
  resumeId?: string
}

/** What an action of the tool will cost; nothing while that is not known. */
export function ActionEstimate({ config, action, resumeId = '' }: ActionEstimateProps) {
  const { value, error } = useWatch(resumeEstimateProvider(config.paths.estimate)(action)(resumeId))
  return <CreditEstimateChip estimate={error ? undefined : value} data-testid={`estimate-${resumeId || action}`} />
}
