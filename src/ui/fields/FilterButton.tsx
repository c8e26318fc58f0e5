import { useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { FilterIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface FilterButtonProps {
  /** Some filter is on. */
  isActive: boolean
  /** Opens the filters under the button. */
  onPress: (anchor: HTMLElement) => void
  'data-testid'?: string
}

/** Stands beside a search box. */
export function FilterButton({ isActive, onPress, 'data-testid': testId }: FilterButtonProps) {
  const copyText = useCopyText()
  const button = useRef<HTMLDivElement>(null)
  return (
    <div ref={button}>
      <GlowCard
        data-testid={testId}
        radius={18}
        padding={{ x: 14 }}
        glow={isActive ? 1 : 0}
        label={copyText('فیلتر')}
        onPress={() => onPress(button.current!)}
      >
        <Row gap={8} style={{ minBlockSize: 48 }}>
          <Icon icon={FilterIcon} size={20} color="readable-accent" />
          <Text type="heading-6" weight={800}>
            {copyText('فیلتر')}
          </Text>
        </Row>
      </GlowCard>
    </div>
  )
}
