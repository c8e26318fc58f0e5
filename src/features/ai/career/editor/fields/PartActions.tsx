/*
 * Builds the strip of AI buttons under one part of a resume. Actions for that kind of part come
 * first, then one button for each polish style, then the fix, as far as `can` allows them. A press
 * goes to the shared state or to `fixPart`, and the buttons are disabled while `isBusy` holds.
 */
import { MessageCircleQuestion, PenLine, WandSparkles } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { EditIcon } from '#ui/icons.tsx'
import type { ResumePart } from '../resume-editor-state.ts'
import { type EditorViewProps, useAiActions, useIsBusy } from '../view/editor-view.ts'
import { fixPart } from '../view/resume-edits.tsx'
import styles from './PartActions.module.css'

interface PartActionsProps extends Pick<EditorViewProps, 'state'> {
  part: ResumePart
  /** What the AI does only with parts of this kind. */
  actions: readonly string[]
}

/** What the AI can do with one part of the resume. */
export function PartActions({ state, part, actions }: PartActionsProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const isBusy = useIsBusy(state)
  const can = useAiActions(state)
  // An entry goes by its `ref`, a whole section by its name: entry `a` gives `fix-a`, the summary
  // gives `fix-summary`. The ids double as React keys, so they must differ within a strip.
  const id = part.ref ?? part.section
  const chips = [
    ...actions.filter(can).map((action) => ({
      id: `ai-${action}-${id}`,
      icon: action === 'achievement_questions' ? MessageCircleQuestion : WandSparkles,
      label: optionLabel(config.actions, action),
      onPress: () => void state.runResumeAction(action, part),
    })),
    ...(can('polish') ? config.polishStyles : []).map(({ key, label }) => ({
      id: `polish-${key}-${id}`,
      icon: PenLine,
      label,
      // The style travels as an extra input beside section and `ref`. It is not part of the run's
      // name, so the styles of entry `a` share the name `polish:a`.
      onPress: () => void state.runResumeAction('polish', part, { style: key }),
    })),
    ...(can('fix')
      ? [{ id: `fix-${id}`, icon: EditIcon, label: copyText('اصلاح بخش'), onPress: () => void fixPart(state, part) }]
      : []),
  ]
  if (chips.length === 0) return null
  return (
    <div className={styles.strip}>
      {chips.map(({ id, ...chip }) => (
        <ActionChip key={id} {...chip} disabled={isBusy} data-testid={id} />
      ))}
    </div>
  )
}
