import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AiOrb } from './AiOrb.tsx'
import { LevelBars } from './LevelBars.tsx'
import { orbMoods } from './orb-motion.ts'
import { PulseDot } from './PulseDot.tsx'
import { StoryRing } from './StoryRing.tsx'

export const title = 'Moving decorations'

export default function EffectsDemo() {
  return (
    <Column gap={24}>
      <Row gap={8} align="center">
        <AiOrb mood="listening" size={210} />
        <AiOrb mood="idle" size={72} isActive={false} />
      </Row>
      <Row gap={4} justify="between">
        {orbMoods.map((mood) => (
          <Column key={mood} align="center">
            <AiOrb mood={mood} size={56} />
            <Text type="label-3">{mood}</Text>
          </Column>
        ))}
      </Row>
      <Row gap={24} align="center">
        <LevelBars isActive count={7} />
        <LevelBars isActive={false} count={9} />
        <PulseDot />
      </Row>
      <Row gap={24} align="center">
        <StoryRing isFresh size={44} />
        <StoryRing isFresh size={32} />
        <StoryRing isFresh={false} size={44} />
      </Row>
    </Column>
  )
}
