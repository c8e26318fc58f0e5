import { MessagesSquare } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { chatLocation, newChatLocation } from '#features/ai/hub/locations.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { AddIcon, CloseIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ConversationList } from './drawer/ConversationList.tsx'

interface ConversationDrawerProps {
  /** Closes the drawer that holds it. */
  close: () => void
}

/** The user's conversations, and the way to a new one. */
export function ConversationDrawer({ close }: ConversationDrawerProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const goTo = (location: string) => {
    close()
    void navigator.push(location)
  }
  return (
    <>
      <Row gap={8} padding={{ start: 16, end: 4, top: 8 }}>
        <Icon icon={MessagesSquare} color="readable-accent" />
        <Text as="h2" type="heading-4" weight={900} style={{ flex: 1 }}>
          {copyText('گفت‌وگوها')}
        </Text>
        <IconButton icon={CloseIcon} label={copyText('بستن')} onPress={close} />
      </Row>
      <Column padding={{ x: 16, top: 4, bottom: 12 }}>
        <PrimaryButton
          data-testid="ai-drawer-new-chat"
          label={copyText('گفت‌وگوی جدید')}
          icon={AddIcon}
          height={50}
          onPress={() => goTo(newChatLocation)}
        />
      </Column>
      <ConversationList onOpen={({ id }) => goTo(chatLocation(id))} />
    </>
  )
}
