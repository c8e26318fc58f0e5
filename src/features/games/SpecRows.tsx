/*
 * Lists label and value pairs in one card, with labels of a fixed width so that the values line
 * up.
 */
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { GameSpec } from './game-facts.ts'

/** A game's data sheet. */
export function SpecRows({ specs }: { specs: readonly GameSpec[] }) {
  // Inside `dir="ltr"` the end is the right side, which is where right-to-left text starts.
  return (
    <GlowCard radius={18} padding={{ x: 16, y: 10 }}>
      {specs.map(({ label, value, ltr }, index) => (
        <Row key={index} align="baseline" padding={{ y: 6 }}>
          <Text color="text-secondary" style={{ flex: 'none', inlineSize: 120 }}>
            {label}
          </Text>
          <Text weight={600} align={ltr ? 'end' : 'start'} dir={ltr ? 'ltr' : undefined} style={{ flex: 1 }}>
            {value}
          </Text>
        </Row>
      ))}
    </GlowCard>
  )
}
