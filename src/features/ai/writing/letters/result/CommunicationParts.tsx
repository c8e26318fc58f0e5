import { useNotifierState } from '#core/state/react.ts'
import { type Communication, partText } from '../communication.ts'
import { isPartRewritable, partLabel } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { CommunicationPartCard } from './CommunicationPartCard.tsx'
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
  const parts = config.parts.length > 0 ? config.parts : [...content.keys()]
  return parts
    .filter((part) => part !== 'subject_alternatives')
    .map((part) => {
      const text = partText(open, part)
      const canRewrite = isPartRewritable(config, part) && text.trim() !== ''
      return (
        <CommunicationPartCard
          key={part}
          part={part}
          label={partLabel(config, part)}
          text={text}
          language={language}
          isBusy={action === `part:${part}`}
          isLocked={isLocked}
          onCopy={() => void state.copy(text)}
          onRewrite={canRewrite ? () => void state.rewritePart(part) : undefined}
          onEdit={() => void openPartEditor(state, part)}
        >
          {part === 'subject' && subjectAlternatives.size > 0 && (
            <SubjectAlternativesPanel
              alternatives={subjectAlternatives}
              labels={config.subjectAlternativeLabels}
              language={language}
              isLocked={isLocked}
              onPick={(alternative) => void state.takeSubjectAlternative(alternative)}
            />
          )}
        </CommunicationPartCard>
      )
    })
}
