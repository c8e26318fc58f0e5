import { BadgePercent } from 'lucide-react'
import { useState } from 'react'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { SignInPromptView } from '#features/account/SignInPromptView.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Icon, PauseIcon, UsersIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CommissionList } from './CommissionList.tsx'
import { InviteeList } from './InviteeList.tsx'
import { referralSummaryProvider, refreshReferralPage } from './providers.ts'
import { ReferralInviteCard } from './ReferralInviteCard.tsx'
import { ReferralRulesCard } from './ReferralRulesCard.tsx'
import { ReferralStatsGrid } from './ReferralStatsGrid.tsx'
import type { ReferralSummary } from './referral-summary.ts'
import { skeletonReferralSummary } from './sample-referral.ts'

/** Where users invite friends and see what that brought them. */
export function ReferralPage() {
  const copyText = useCopyText()
  const isSignedIn = useIsSignedIn()
  if (isSignedIn) return <ReferralOverview />
  return (
    <PageFrame title={copyText('دعوت از دوستان')} scrolls={false}>
      <SignInPromptView
        title={copyText('دوستانتان را دعوت کنید')}
        message={copyText('برای گرفتن لینک دعوت اختصاصی و دیدن درآمد دعوت وارد حساب خود شوید.')}
        redirect="/referral"
      />
    </PageFrame>
  )
}

function ReferralOverview() {
  const copyText = useCopyText()
  const container = useContainer()
  const summary = useWatch(referralSummaryProvider)
  const refresh = () => refreshReferralPage(container)
  return (
    <PageFrame title={copyText('دعوت از دوستان')} onRefresh={refresh}>
      <AsyncValueView value={summary} sample={skeletonReferralSummary} onRetry={() => void refresh()}>
        {(referral) => <ReferralSections referral={referral} />}
      </AsyncValueView>
    </PageFrame>
  )
}

function ReferralSections({ referral }: { referral: ReferralSummary }) {
  const copyText = useCopyText()
  const [list, setList] = useState<'invitees' | 'commissions'>('invitees')
  return (
    <Column padding={{ bottom: 8 }}>
      {referral.enabled ? <ReferralInviteCard referral={referral} /> : <PausedNotice />}
      <SectionTitle title={copyText('آمار دعوت')} padding={{ top: 24, bottom: 8 }} />
      <ReferralStatsGrid stats={referral.stats} />
      {referral.enabled && (
        <>
          <SectionTitle title={copyText('قوانین')} padding={{ top: 20, bottom: 8 }} />
          <ReferralRulesCard rules={referral.rules} />
        </>
      )}
      <Column gap={12} padding={{ top: 20 }}>
        <SegmentedChoice
          name="referral-list"
          items={[
            { value: 'invitees', label: copyText('دوستان دعوت‌شده'), icon: UsersIcon },
            { value: 'commissions', label: copyText('کمیسیون‌ها'), icon: BadgePercent },
          ]}
          selected={list}
          onSelect={setList}
        />
        {list === 'invitees' ? <InviteeList /> : <CommissionList />}
      </Column>
    </Column>
  )
}

function PausedNotice() {
  const copyText = useCopyText()
  return (
    <AppCard fill="warning-soft" edge="warning-soft" padding={12}>
      <Row gap={12} align="start">
        <Icon icon={PauseIcon} color="warning" />
        <Text>
          {copyText('برنامهٔ دعوت موقتاً متوقف است. درآمد قبلی شما محفوظ است و طبق روال به کیف پولتان واریز می‌شود.')}
        </Text>
      </Row>
    </AppCard>
  )
}
