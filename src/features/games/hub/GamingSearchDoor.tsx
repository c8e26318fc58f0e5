/*
 * Draws a pressable card in the shape of a search field; typing starts only on the page that it
 * opens.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, SearchIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'

/** Looks like a search field and opens the search page. */
export function GamingSearchDoor() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The label names the card as a whole and does without the ellipsis of the visible hint. The row
  // is at least 48 pixels high, however small its text is.
  return (
    <GlowCard
      data-testid="gaming-search-door"
      radius={18}
      padding={{ x: 14 }}
      label={copyText('جستوجوی بازی، گیفت کارت یا سرویس')}
      onPress={() => void navigator.push('/store/gaming/search')}
    >
      <Row gap={10} style={{ minBlockSize: 48 }}>
        <Icon icon={SearchIcon} size={20} color="text-muted" />
        <Text color="text-muted" lines={1}>
          {copyText('جستوجوی بازی، گیفت کارت یا سرویس…')}
        </Text>
      </Row>
    </GlowCard>
  )
}
