/*
 * Chooses what the AI tab shows from the sign-in state. While the state is unknown a skeleton
 * fills the frame; a signed-in user gets a screen that watches the account summary, and everyone
 * else gets the body without an account. The signed-in screen starts from the overview kept in
 * storage, so the body and the live voice button need not wait for the request. Maintenance
 * replaces the body, while any other error leaves it up with the account at hand.
 */
import { AudioLines, MessagesSquare } from 'lucide-react'
import { useState } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ConversationDrawer } from '#features/ai/chat/ConversationDrawer.tsx'
import { aiAccountSummaryProvider, aiRepositoryProvider } from '#features/ai/hub/account/providers.ts'
import { aiAccountLocation, liveVoiceLocation } from '#features/ai/hub/locations.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { UserIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { showUserPanel } from '#ui/overlays/user-sheet.ts'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { AiHomeBody } from './AiHomeBody.tsx'

const maxWidth = 900

/** The AI tab: the way to the chat and to all tools. */
export function AiHomeScreen() {
  const copyText = useCopyText()
  const authState = useWatch(authStateProvider)
  // A component of its own, since the account hooks may not be called conditionally here.
  if (authState === 'signedIn') return <CustomerAiHome />
  return (
    <PageFrame title={copyText('هوش مصنوعی')} maxWidth={maxWidth}>
      {authState === 'unknown' ? <SkeletonList /> : <AiHomeBody />}
    </PageFrame>
  )
}

function CustomerAiHome() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // The initializer runs once per mount, so later renders do not read storage again.
  const [stored] = useState(() => container.read(aiRepositoryProvider).readStoredOverview())
  // The stored overview stands in only while the value is undefined; a loaded summary wins over
  // it.
  const { value: account = stored, error } = useWatch(aiAccountSummaryProvider)
  const isInMaintenance = error instanceof ApiException && error.category === 'maintenance'
  const openChats = () =>
    showUserPanel(container, {
      label: copyText('گفت‌وگوها'),
      side: 'start',
      build: (close) => <ConversationDrawer close={close} />,
    })
  // Without an account the body waits only until an error arrives; a failed request therefore does
  // not leave it waiting.
  return (
    <PageFrame
      title={copyText('هوش مصنوعی')}
      maxWidth={maxWidth}
      leading={<IconButton icon={MessagesSquare} label={copyText('گفت‌وگوها')} onPress={() => void openChats()} />}
      actions={
        <>
          {account?.features.liveVoice && (
            <IconButton
              icon={AudioLines}
              label={copyText('گفت‌وگوی زنده')}
              onPress={opening(navigator, liveVoiceLocation())}
            />
          )}
          <IconButton
            icon={UserIcon}
            label={copyText('حساب هوش مصنوعی')}
            onPress={opening(navigator, aiAccountLocation)}
          />
        </>
      }
    >
      {isInMaintenance ? (
        <ErrorStateView error={error} onRetry={() => container.invalidate(aiAccountSummaryProvider)} alwaysRetry />
      ) : (
        <AiHomeBody account={account} isAwaited={!account && error === undefined} />
      )}
    </PageFrame>
  )
}
