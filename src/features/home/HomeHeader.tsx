/*
 * Lays out the top row of the home page: the entry to the stories, a title with a line under it,
 * then the buttons for search and notifications. It keeps no state; the unread count comes from
 * the parent and goes straight to the badge. Texts and button labels pass through copyText.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { StoriesEntryButton } from '#features/stories/StoriesEntryButton.tsx'
import { NotificationsIcon, SearchIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { HeaderIconButton } from './HeaderIconButton.tsx'

export function HomeHeader({ unreadNotifications }: { unreadNotifications: number }) {
  const copyText = useCopyText()
  // Passed to opening with a path to make the press handler of each button; search passes no count
  // and so gets the default of 0.
  const navigator = useNavigator()
  return (
    <Row as="header" padding={{ bottom: 12 }} style={{ marginInlineEnd: -2 }}>
      <StoriesEntryButton />
      <Column grow padding={{ x: 12 }}>
        <Text as="h1" type="heading-5" weight={800} lines={1}>
          {copyText('پلتفرم وارنلو')}
        </Text>
        <Text type="body-3" lineHeight={1.5} color="text-muted" lines={1}>
          {copyText('دنیای محصولات و خدمات دیجیتال')}
        </Text>
      </Column>
      <Row gap={4}>
        <HeaderIconButton icon={SearchIcon} label={copyText('جست‌وجو')} onPress={opening(navigator, '/store/search')} />
        <HeaderIconButton
          icon={NotificationsIcon}
          label={copyText('اعلان‌ها')}
          count={unreadNotifications}
          onPress={opening(navigator, '/notifications')}
        />
      </Row>
    </Row>
  )
}
