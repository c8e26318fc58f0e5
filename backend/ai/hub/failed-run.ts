import type { Json } from '#backend/core/answers.ts'
import type { Run } from '#backend/core/runs.ts'

export const freeOfCharge = (reason: string): string => `${reason} اعتباری کسر نشد.`

/** Ends a run that could do nothing: it says why, and costs nothing. */
export const failedRun = (reason: string): Json & { credits: number } => ({
  output: freeOfCharge(reason),
  result: { action: 'failed' },
  credits: 0,
})

/** Whether it has a result to go on from. The "output" of a failed run is only the reason. */
export const hasResult = ({ status, members }: Run): boolean =>
  status === 'completed' && (members.result as Json | undefined)?.action !== 'failed'

/** What the user has edited meanwhile is worth more than a new wording of the text before. */
export const outdatedRun = () => failedRun('متن در این فاصله تغییر کرد؛ دوباره تلاش کنید.')

/** Nobody pays for the text that they have. */
export const unchangedRun = () => failedRun('در این متن چیزی نیست که با این انتخاب عوض شود.')
