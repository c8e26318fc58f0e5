/*
 * Draws the hub's title, a line below it, a picture and the door to the search page. It takes no
 * props and watches no provider of the hub, so it can be shown before any of the hub's data is
 * there.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchDoor } from '#ui/fields/SearchDoor.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { Text } from '#ui/text/Text.tsx'

/** Names the hub and leads to its search, also while the rest is loading. */
export function GamingHubHeader() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Only the text column grows; the picture keeps its 76 pixels at the end of the row.
  return (
    <Column gap={12} padding={{ bottom: 12 }}>
      <Row gap={12}>
        <Column grow>
          <Text as="h1" type="heading-2" weight={900}>
            {copyText('دنیای گیمینگ')}
          </Text>
          <Text color="text-secondary">{copyText('اکانت قانونی پلی‌استیشن و بازی استیم')}</Text>
        </Column>
        <ArtImage artKey="gaming" size={76} />
      </Row>
      <SearchDoor
        data-testid="gaming-search-door"
        hint={copyText('جست‌وجوی بازی، گیفت کارت یا سرویس…')}
        onPress={() => void navigator.push('/store/gaming/search')}
      />
    </Column>
  )
}
