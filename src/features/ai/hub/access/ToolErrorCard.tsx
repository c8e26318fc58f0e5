import { type JsonMap, readStringField } from '#core/api/json.ts'
import { useNotifierState } from '#core/state/react.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { ToolError } from '../actions/one-action.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import { WelcomeGiftButton } from '../credits/WelcomeGiftButton.tsx'
import { AiErrorCard, type ErrorStep } from './AiErrorCard.tsx'
import { useToolGates } from './use-tool-gates.ts'

type KnownSteps = Readonly<Record<string, ErrorStep>>

export interface ToolErrorCardProps {
  slug: string
  actions: ToolActions
  /** What this screen can do of the steps that the server may offer, by their names, such as "insist". */
  steps?: KnownSteps
  /** The codes of what the user can mend, such as "needs_better_image". */
  warnings?: readonly string[]
  /** The card lies over the page: the user can close it. */
  isFloating?: boolean
}

/** What is asked for has to be put otherwise. */
export const refusedForms = ['validation', 'VALIDATION_FAILED']

/** Nothing has failed, and nothing was charged, where the user only has to write or choose something else. */
export const toneOf = (
  { code = '', onAgain }: Pick<ToolError, 'code' | 'onAgain'>,
  warnings: readonly string[] = [],
) => (onAgain || ['unusable', ...refusedForms, ...warnings].includes(code) ? 'warning' : 'danger')

/** Why the last action came to nothing, with the ways out; nothing while all is well. */
export function ToolErrorCard({ slug, actions, steps = {}, warnings = [], isFloating }: ToolErrorCardProps) {
  const { error } = useNotifierState(actions)
  const gates = useToolGates(slug, error?.code)
  if (!error) return null
  return (
    <AiErrorCard
      message={error.text}
      tone={toneOf(error, warnings)}
      steps={[...againStep(error.onAgain), ...offeredSteps(error.actions, steps)]}
      gift={gates.onBuyCredits && <WelcomeGiftButton />}
      onClose={isFloating ? () => actions.closeError() : undefined}
      {...gates}
    />
  )
}

const againStep = (onPress?: () => void): ErrorStep[] => (onPress ? [{ label: copyText('گرفتن نتیجه'), onPress }] : [])

/** In the server's words, where it has any. */
export const offeredSteps = (offers: readonly JsonMap[], steps: KnownSteps): readonly ErrorStep[] =>
  offers.flatMap((offer) => {
    const step = steps[readStringField(offer, 'action')]
    return step ? [{ ...step, label: readStringField(offer, 'label').trim() || step.label }] : []
  })
