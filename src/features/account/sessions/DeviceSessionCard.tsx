/*
 * Shows one signed-in device with its name, last activity and app version. The current device gets
 * a pill, and other devices get a button that signs them out through `revokeSessionAction`. The
 * card keeps no state: that action asks for confirmation and renews the list the card came from.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { useNow } from '#ui/format/use-now.ts'
import { Icon, SmartphoneIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { DeviceSession } from './device-session.ts'
import { revokeSessionAction } from './revoke-session-action.ts'

export function DeviceSessionCard({ session }: { session: DeviceSession }) {
  const copyText = useCopyText()
  const container = useContainer()
  const now = useNow()
  // The sign-out button needs a non-empty `id` and a device other than this one, since the request
  // names its session by id. Leaving the current device is not offered on the card.
  const { id, deviceName, appVersion, lastSeenAt, isCurrent } = session
  // A missing or empty version shows as a dash. Each text mixes Persian with Latin characters or
  // digits, such as 1.0.16, so both go through `wrapLtrRuns` before they are drawn.
  const activity = [`آخرین فعالیت: ${relativeTimeText(lastSeenAt, now)}`, `نسخهٔ ${appVersion || '—'}`]
  return (
    <AppCard>
      <Row gap={12}>
        <Icon icon={SmartphoneIcon} color="text-secondary" />
        <Column grow gap={2}>
          <Row gap={8}>
            <Text type="heading-5">{deviceName || copyText('دستگاه ناشناخته')}</Text>
            {isCurrent && <TonePill label={copyText('همین دستگاه')} tone="success" />}
          </Row>
          <Text type="body-3">
            <Facts of={activity.map(wrapLtrRuns)} />
          </Text>
        </Column>
        {!isCurrent && id && (
          <AppButton
            variant="ghost"
            fullWidth={false}
            label={copyText('خروج')}
            onPress={() => void revokeSessionAction(container, id)}
          />
        )}
      </Row>
    </AppCard>
  )
}
