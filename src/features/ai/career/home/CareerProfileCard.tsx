/*
 * Sums up the career profile in one card that opens the profile page when pressed. An empty
 * profile gets an invitation to begin, a filled one its name and a summary line, and the label at
 * the bottom changes to match. Entries still to be confirmed add a warning with their number.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ForwardIcon, Icon, UserIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CareerProfile } from '../career-profile.ts'
import type { CareerToolConfig } from '../career-tool-config.ts'
import { careerProfileLocation } from '../locations.ts'
import { isEmptyProfile, profileLine } from './profile-line.ts'

interface CareerProfileCardProps {
  profile: CareerProfile
  config: CareerToolConfig
  /**
   * Set by the builder screen while one of its actions runs, so that the profile can't be opened
   * in the meantime.
   */
  disabled: boolean
}

/** What the user has told about their working life, and the way to say more. */
export function CareerProfileCard({ profile, config, disabled }: CareerProfileCardProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isEmpty = isEmptyProfile(profile)
  // An empty profile goes unnamed even if it has a display name. Trimming turns a name of mere
  // spaces into an empty one, so the general heading can take its place.
  const name = isEmpty ? '' : (profile.displayName ?? '').trim()
  // The invitation is for empty profiles; otherwise `profileLine` sums up the content, and if it
  // yields nothing the line is left out below.
  const line = isEmpty
    ? copyText('سوابق، تحصیلات و مهارت‌هایتان را یک‌بار بنویسید؛ همهٔ رزومه‌ها از همین ساخته می‌شوند.')
    : profileLine(profile, config)
  return (
    <AppCard
      padding={12}
      disabled={disabled}
      onPress={opening(navigator, careerProfileLocation)}
      data-testid="career-profile-card"
    >
      <Column gap={12}>
        <Row gap={12}>
          <IconBadge icon={UserIcon} size={44} />
          <Column grow gap={2}>
            <Text type="heading-5">{wrapLtrRuns(name) || copyText('پروفایل شغلی')}</Text>
            {line && (
              <Text type="body-3" color="text-muted">
                {wrapLtrRuns(line)}
              </Text>
            )}
          </Column>
          <Icon icon={ForwardIcon} size={17} color="text-muted" />
        </Row>
        {profile.needsReview > 0 && (
          <CalloutCard
            tone="warning"
            icon={WarningIcon}
            message={copyText('{n} مورد هنوز تأیید نشده و در رزومه نمی‌آید.', { n: profile.needsReview })}
            data-testid="career-needs-review"
          />
        )}
        <Text type="label-1" color="readable-accent">
          {copyText(isEmpty ? 'شروع پروفایل شغلی' : 'ویرایش پروفایل شغلی')}
        </Text>
      </Column>
    </AppCard>
  )
}
