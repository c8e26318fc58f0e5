/*
 * Draws questions as a column of cards, each of which unfolds to its answer.
 */
import { Column } from '#ui/layout/Column.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { GameFaq } from './game-facts.ts'

export function FaqList({ faqs }: { faqs: readonly GameFaq[] }) {
  // The index serves as key because nothing keeps two questions from reading the same. The order
  // of `faqs` therefore decides which card is which.
  return (
    <Column gap={8}>
      {faqs.map(({ question, answer }, index) => (
        <GlowCard key={index} radius={16} padding={{ x: 16, y: 4 }}>
          <Expander title={<Text weight={700}>{question}</Text>}>
            <Text color="text-secondary" lineHeight={1.7} style={{ paddingBlockEnd: 12 }}>
              {answer}
            </Text>
          </Expander>
        </GlowCard>
      ))}
    </Column>
  )
}
