/*
 * Lists the devices signed in to the account and ends with a button that signs out of all of them.
 * The list comes from `sessionsProvider`, with sample devices to draw while there is no answer.
 * Single devices are signed out by their cards, and the button uses `SignOut` directly.
 */
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { Text } from '#ui/text/Text.tsx'
import { sessionsProvider } from '../providers.ts'
import { skeletonDeviceSessions } from '../sample-account.ts'
import { SignOut } from '../sign-out.ts'
import { DeviceSessionCard } from './DeviceSessionCard.tsx'

export function SessionsPage() {
  const copyText = useCopyText()
  const container = useContainer()
  // Watching the provider is what updates the page after a device is signed out: the card's action
  // invalidates it, and nothing has to be passed back here.
  const sessions = useWatch(sessionsProvider)
  // The same class serves the account menu, but here its flag drives the loading look of the
  // button for all devices.
  const [isSigningOut, signOut] = useNotifier(() => new SignOut(container))
  return (
    <PageFrame title={copyText('دستگاه‌ها و نشست‌ها')}>
      <AsyncValueView
        value={sessions}
        sample={skeletonDeviceSessions}
        onRetry={() => container.invalidate(sessionsProvider)}
      >
        {(devices) => (
          <Column gap={8}>
            <Text color="text-secondary" onPage style={{ marginBlockEnd: 8 }}>
              {copyText('اگر دستگاهی را نمی‌شناسید، همین حالا از آن خارج شوید.')}
            </Text>
            {devices.map((session) => (
              <DeviceSessionCard key={session.id} session={session} />
            ))}
            <Column padding={{ top: 16 }}>
              <AppButton
                label={copyText('خروج از همهٔ دستگاه‌ها')}
                variant="danger"
                loading={isSigningOut}
                onPress={() => void signOut.signOutEverywhereAction()}
              />
            </Column>
          </Column>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
