/*
 * Binds one part of the post to the shared result block: what it says, how to copy it, how to edit
 * it by hand and, where `resultActions` has an entry for it, how to have it rewritten. The text
 * comes from `editedPart`, both for display and for copying; the editor reads it anew when it
 * opens.
 */
import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { ResultPart } from '#features/ai/hub/result/ResultPart.tsx'
import { editedPart, postDirection, type SocialContent } from '../social-content.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { openPartEditor } from './PartEditorSheet.tsx'
import { socialPartLabel } from './part-labels.ts'
import { resultActions } from './result-actions.ts'

export interface SocialViewProps {
  state: SocialContentScreenState
  open: SocialContent
  /**
   * `SocialResult` sets it while an action runs or the post is still being generated.
   */
  isLocked: boolean
}

interface SocialPartProps extends SocialViewProps {
  part: 'title' | 'hook' | 'body' | 'cta' | 'caption' | 'hashtags'
  isTitle?: boolean
  /** How it looks, where that is no plain text. */
  children?: ReactNode
}

/** A part of a post that can be changed by hand or, some of them, written anew. */
export function SocialPart({ state, open, isLocked, part, ...look }: SocialPartProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  // Copying takes this as it is; only the displayed text gets its left-to-right runs wrapped.
  const text = editedPart(open, part)
  const direction = postDirection(open)
  // No match means no chip. An offer without `onPress` keeps its chip, but disabled, and a chip is
  // busy only while its own part is the running action.
  const offer = resultActions(state, isLocked).find((offered) => offered.part === part)
  return (
    <ResultPart
      {...look}
      part={part}
      label={copyText(socialPartLabel(part))}
      text={direction === 'rtl' ? wrapLtrRuns(text) : text}
      direction={direction}
      isLocked={isLocked}
      onCopy={() => void state.copy(text)}
      onEdit={() => void openPartEditor(state, part)}
      offers={
        offer && (
          <ActionChip
            icon={offer.icon}
            label={offer.label}
            busy={action === part}
            disabled={!offer.onPress}
            onPress={() => offer.onPress?.()}
            data-testid={`chip-${offer['data-testid']}`}
          />
        )
      }
    />
  )
}
