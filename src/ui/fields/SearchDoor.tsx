import { Icon, SearchIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface SearchDoorProps {
  hint: string
  onPress: () => void
  'data-testid'?: string
}

/** Looks like a `SearchBox` and opens the page that has one. */
export function SearchDoor({ hint, onPress, 'data-testid': testId }: SearchDoorProps) {
  return (
    <GlowCard data-testid={testId} radius={18} padding={{ x: 14 }} label={hint.replace(/…$/, '')} onPress={onPress}>
      <Row gap={10} style={{ minBlockSize: 48 }}>
        <Icon icon={SearchIcon} size={20} color="text-muted" />
        <Text color="text-muted" lines={1}>
          {hint}
        </Text>
      </Row>
    </GlowCard>
  )
}
