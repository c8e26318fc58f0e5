/*
 * Shows home while its data loads, arrives or fails. AsyncValueView takes the watched value and
 * hands the loaded data to HomeSections; the header stands outside it, so it is there from the
 * start, with 0 unread until a value exists. A made-up dashboard is passed as the sample only as
 * long as there is no value.
 */
import { authStateProvider } from '#core/api/providers.ts'
import { appConfigProvider } from '#core/config/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { HomeHeader } from './HomeHeader.tsx'
import { HomeSections } from './HomeSections.tsx'
import { homeDataProvider } from './providers.ts'
import { skeletonHomeDashboard } from './sample-home.ts'

/** The first tab. */
export function HomeScreen() {
  const container = useContainer()
  const home = useWatch(homeDataProvider)
  // Only 'signedOut' makes a guest; in any other state the skeleton includes the wallet and
  // orders.
  const isGuest = useWatch(authStateProvider, (state) => state === 'signedOut')
  const config = useWatch(appConfigProvider.notifier)
  const reload = () => container.invalidate(homeDataProvider)
  // A refresh covers the configuration too, since announcements and fallback tiles come from it; a
  // retry after a failure reloads the home data alone.
  const refresh = () => {
    reload()
    return config.reload()
  }
  return (
    <Column grow style={{ minBlockSize: 0, paddingBlockStart: 'var(--safe-top)' }}>
      <PageBody maxWidth={1080} onRefresh={refresh}>
        <HomeHeader unreadNotifications={home.value?.unreadNotifications ?? 0} />
        <AsyncValueView value={home} sample={home.value ? undefined : skeletonHomeDashboard(!isGuest)} onRetry={reload}>
          {(data) => <HomeSections data={data} />}
        </AsyncValueView>
      </PageBody>
    </Column>
  )
}
