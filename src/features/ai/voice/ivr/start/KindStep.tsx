/*
 * Offers the configured starters as cards, of which one is marked as chosen in the document. The
 * cards are disabled as soon as the project has messages, because the starter only decides what a
 * project without messages begins with.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ChoiceCard } from '../ChoiceCard.tsx'
import type { IvrStepProps } from '../ivr-generator-state.ts'

/** What the menu is to consist of. Once it has messages, that stands. */
export function KindStep({ state }: IvrStepProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  // Both values come from the document's state, so the cards lock by themselves when the first
  // message appears and open again if none is left.
  const { starter, project } = useNotifierState(state.document)
  return (
    <Column gap={12}>
      <Text as="h2" type="heading-5" onPage>
        {copyText('چه پیامی می‌خواهید بسازید؟')}
      </Text>
      {config.starters.map(({ key, label, kinds }) => (
        <ChoiceCard
          key={key}
          title={label}
          subtitle={kinds.length > 1 && copyText('{n} پیام', { n: kinds.length })}
          selected={key === starter}
          disabled={project.messages.length > 0}
          onSelect={() => state.document.chooseStarter(key)}
          data-testid={`ivr-starter-${key}`}
        />
      ))}
    </Column>
  )
}
