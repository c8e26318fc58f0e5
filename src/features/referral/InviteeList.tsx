import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { UserIcon, UsersIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import { referralInviteesProvider } from './providers.ts'
import { ReferralRow } from './ReferralRow.tsx'
import { inviteeStatusTone, type ReferralInvitee } from './referral-lists.ts'
import { skeletonInvitees } from './sample-referral.ts'

export function InviteeList() {
  const copyText = useCopyText()
  const container = useContainer()
  return (
    <AsyncValueView
      value={useWatch(referralInviteesProvider)}
      sample={skeletonInvitees}
      onRetry={() => container.invalidate(referralInviteesProvider)}
      isEmpty={(invitees) => invitees.length === 0}
      empty={
        <EmptyState
          title={copyText('هنوز کسی را دعوت نکرده‌اید')}
          message={copyText('لینک دعوت را برای دوستانتان بفرستید؛ هر کس با آن عضو شود اینجا نمایش داده می‌شود.')}
          icon={UsersIcon}
        />
      }
    >
      {(invitees) => (
        <Column gap={8}>
          {invitees.map((invitee, index) => (
            <InviteeRow key={index} invitee={invitee} />
          ))}
        </Column>
      )}
    </AsyncValueView>
  )
}

function InviteeRow({ invitee }: { invitee: ReferralInvitee }) {
  const copyText = useCopyText()
  const { name, joinedAt, purchases, generated, statusLabel } = invitee
  const bought = purchases === 0 ? copyText('بدون خرید') : formatGroupedInt(purchases) + copyText(' خرید')
  return (
    <ReferralRow
      icon={UserIcon}
      title={
        <Text type="heading-6" lines={2}>
          {name ?? copyText('کاربر وارنلو')}
        </Text>
      }
      details={<Facts of={[copyText('عضویت ') + formatJalaliLongDate(joinedAt), bought]} />}
      amount={generated}
      status={{ label: statusLabel, tone: inviteeStatusTone(invitee) }}
    />
  )
}
