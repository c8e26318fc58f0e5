import { useCopyText } from '#core/theme/copy-text.ts'
import { JobPricePanel } from '../parts/JobPricePanel.tsx'
import { hasReplacement } from '../video-project.ts'
import type { SwapProjectProps } from './swap-props.ts'

/** What it costs, and the button that begins it: always at hand, since there may be many people. */
export function SwapCost({ tool, state, project }: SwapProjectProps) {
  const copyText = useCopyText()
  const hint = copyText('برای دیدن هزینه، دست‌کم برای یک شخصیت عکس جایگزین انتخاب کنید.')
  return <JobPricePanel tool={tool} job={state.job} hint={project.people.some(hasReplacement) ? undefined : hint} />
}
