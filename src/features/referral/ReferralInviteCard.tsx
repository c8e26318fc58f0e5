import { Link, MessageCircle } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { GiftIcon, SendIcon, ShareIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import { InviteCodeBox } from './InviteCodeBox.tsx'
import { InviteLinkBox } from './InviteLinkBox.tsx'
import styles from './referral.module.css'
import type { ReferralSummary } from './referral-summary.ts'
import {
  copyReferralValue,
  openShareAddress,
  shareInviteNatively,
  telegramShareAddress,
  whatsappShareAddress,
} from './share-invite.ts'

/** The user's invitation with every way to pass it on. */
export function ReferralInviteCard({ referral }: { referral: ReferralSummary }) {
  const copyText = useCopyText()
  const container = useContainer()
  const { code, link, telegramLink, rules } = referral
  const copyLink = () => copyReferralValue(container, { text: link, message: copyText('لینک دعوت کپی شد') })
  return (
    <AppCard radius="var(--radius-xl)" padding={20}>
      <ToneChip compact tone="accent" icon={GiftIcon} label={copyText('برنامهٔ دعوت وارنلو')} />
      <Row gap={12} padding={{ top: 8 }}>
        <Text as="h2" type="heading-4" weight={800} style={{ flex: 1 }}>
          {copyText('دوستانتان را دعوت کنید، درآمد کسب کنید')
            .split(/(?<=، )/)
            .map((clause, index) => (
              <span key={index} className={styles.clause}>
                {clause}
              </span>
            ))}
        </Text>
        <ArtImage artKey="gift_cards" size={72} />
      </Row>
      {rules.rateLabel && (
        <Text color="text-secondary" style={{ marginBlockStart: 4 }}>
          {wrapLtrRuns(
            copyText('از هر خرید موفق دوستانی که دعوت می‌کنید ') +
              rules.rateLabel +
              copyText('% کمیسیون به کیف پولتان اضافه می‌شود.'),
          )}
        </Text>
      )}
      {code && (
        <Column gap={4} padding={{ top: 16 }}>
          <Text type="label-2" color="text-secondary">
            {copyText('کد دعوت شما')}
          </Text>
          <InviteCodeBox
            code={code}
            onCopy={() => void copyReferralValue(container, { text: code, message: copyText('کد دعوت کپی شد') })}
          />
        </Column>
      )}
      {link && (
        <>
          <Column gap={4} padding={{ top: 12 }}>
            <Text type="label-2" color="text-secondary">
              {copyText('لینک دعوت اختصاصی')}
            </Text>
            <InviteLinkBox link={link} copyLabel={copyText('کپی لینک دعوت')} onCopy={() => void copyLink()} />
          </Column>
          <Column gap={8} padding={{ top: 16 }}>
            <AppButton
              label={copyText('ارسال لینک دعوت')}
              icon={ShareIcon}
              haptic
              onPress={() => void shareInviteNatively(container, referral)}
            />
            <div className={styles.channels}>
              <AppButton variant="secondary" label={copyText('کپی')} icon={Link} onPress={() => void copyLink()} />
              <AppButton
                variant="secondary"
                label={copyText('تلگرام')}
                icon={SendIcon}
                onPress={() => void openShareAddress(container, 'telegram', telegramShareAddress(referral))}
              />
              <AppButton
                variant="secondary"
                label={copyText('واتساپ')}
                icon={MessageCircle}
                onPress={() => void openShareAddress(container, 'whatsapp', whatsappShareAddress(referral))}
              />
            </div>
          </Column>
        </>
      )}
      {telegramLink && (
        <>
          <Divider space={[12, 12]} />
          <Column gap={4}>
            <Text type="label-2" color="text-secondary">
              {copyText('دعوت از طریق ربات تلگرام')}
            </Text>
            <InviteLinkBox
              link={telegramLink}
              copyLabel={copyText('کپی لینک تلگرام')}
              onCopy={() =>
                void copyReferralValue(container, {
                  text: telegramLink,
                  message: copyText('لینک تلگرام کپی شد'),
                  channel: 'telegram_link',
                })
              }
            />
          </Column>
        </>
      )}
    </AppCard>
  )
}
