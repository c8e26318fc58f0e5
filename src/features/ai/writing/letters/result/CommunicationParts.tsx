/*
 * Turns the open text into a list of parts, each tied to the screen state's copy, rewrite and edit
 * actions. The config decides the order and which parts can be rewritten, the text supplies the
 * contents. The subject also carries the alternatives to choose from, which is why they get no
 * card of their own.
 */
import { useNotifierState } from '#core/state/react.ts'
import { ResultPart } from '#features/ai/hub/result/ResultPart.tsx'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { type Communication, partDisplayText, partText } from '../communication.ts'
import { isPartRewritable, partLabel } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { openPartEditor } from './CommunicationPartEditor.tsx'
import { SubjectAlternativesPanel } from './SubjectAlternativesPanel.tsx'

interface CommunicationPartsProps {
  state: CommunicationWriterScreenState
  open: Communication
  isLocked: boolean
}

/** The text part by part, as the tool orders them. */
export function CommunicationParts({ state, open, isLocked }: CommunicationPartsProps) {
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const { content, subjectAlternatives, language } = open
  // A configured part is listed even if the text has no entry for it. Without configured parts the
  // text's own order holds: a content of body and date_line gives these two, in that order.
  const parts = config.parts.length > 0 ? config.parts : [...content.keys()]
  return parts
    .filter((part) => part !== 'subject_alternatives')
    .map((part) => {
      // Copying takes this text, while the card shows it after `partDisplayText`.
      const text = partText(open, part)
      // Only the part named in the action appears busy: 'part:subject' marks the subject alone.
      // All parts share the same lock, though.
      return (
        <ResultPart
          key={part}
          part={part}
          label={partLabel(config, part)}
          text={partDisplayText(text, language)}
          direction={directionOfLanguage(language)}
          isTitle={part === 'subject'}
          isBusy={action === `part:${part}`}
          isLocked={isLocked}
          onCopy={() => void state.copy(text)}
          onRewrite={isPartRewritable(config, part) ? () => void state.rewritePart(part) : undefined}
          onEdit={() => void openPartEditor(state, part)}
          offers={
            part === 'subject' &&
            subjectAlternatives.size > 0 && (
              <SubjectAlternativesPanel
                alternatives={subjectAlternatives}
                labels={config.subjectAlternativeLabels}
                language={language}
                isLocked={isLocked}
                onPick={(alternative) => void state.takeSubjectAlternative(alternative)}
              />
            )
          }
        />
      )
    })
}
