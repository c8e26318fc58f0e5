/*
 * Introduces the shop's PlayStation accounts with a title, a picture and a text that depends on
 * capacityMode. In that mode it also shows the link to the guide, the delivery time and a row of
 * features; without it the card ends after the text.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { HelpIcon, Icon, LockIcon, NetworkIcon, SecurityIcon, SupportIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { Text } from '#ui/text/Text.tsx'
import { PsDeliveryPill } from './PsDeliveryPill.tsx'
import { PsFeaturePill } from './PsFeaturePill.tsx'
import type { PsCatalogue } from './ps-game-summary.ts'

/**
 * Used when capacityMode is off. Like the texts below, it is kept in its source form and passes
 * through copyText only when drawn.
 */
const accountsText = 'اکانت جدید ریجن آمریکا با بازی دلخواه شما، برای PS5 و PS4.'
/**
 * Used when capacityMode is on. It names the capacities and what sets shared accounts apart from a
 * full one, so it has to agree with the feature labels below.
 */
const capacitiesText =
  'بازی‌های PS5 و PS4 را با ظرفیت ۱، ۲، ۳ (اکانت مشترک) یا ظرفیت کامل (اکانت اختصاصی) بخرید. بازی از فروشگاه رسمی PlayStation Store روی اکانت ریجن آمریکا خریداری شده و قیمت هر ظرفیت پیش از پرداخت مشخص است. '

/**
 * Shown in this order. The untranslated label doubles as React key, so two entries must not share
 * one.
 */
const features = [
  { icon: SecurityIcon, label: 'ظرفیت ۱، ۲، ۳ یا ظرفیت کامل اختصاصی' },
  { icon: LockIcon, label: 'بدون نیاز به رمز اکانت شخصی شما' },
  { icon: NetworkIcon, label: 'انتخاب نسخهٔ PS4 یا PS5 و Edition' },
  { icon: SupportIcon, label: 'پشتیبانی ۲۴ ساعته' },
]

/** What the shop sells here. */
export function PsIntroCard({ capacityMode, guideUrl }: Pick<PsCatalogue, 'capacityMode' | 'guideUrl'>) {
  // Called once here and applied to the constants on each render, so they follow the theme's
  // wording rather than being fixed when the module loads.
  const copyText = useCopyText()
  // The guide link sits inside the capacityMode branch: a guideUrl alone does not show it, and a
  // null one leaves out the link but keeps the delivery pill and features.
  return (
    <Column gap={8}>
      <Row gap={12}>
        <Text as="h2" type="heading-3" weight={900} style={{ flex: 1 }}>
          {copyText('خرید اکانت قانونی پلی‌استیشن')}
        </Text>
        <ArtImage artKey="gaming" size={64} />
      </Row>
      <Text color="text-secondary">{copyText(capacityMode ? capacitiesText : accountsText)}</Text>
      {capacityMode && (
        <>
          {guideUrl !== null && <GuideLink url={guideUrl} />}
          <PsDeliveryPill text={copyText('تحویل حداکثر تا ۲۴ ساعت')} highlighted />
          <Row gap={8} wrap>
            {features.map(({ icon, label }) => (
              <PsFeaturePill key={label} icon={icon} label={copyText(label)} />
            ))}
          </Row>
        </>
      )}
    </Column>
  )
}

/**
 * A button rather than an anchor, because the address is opened by the platform's in-app browser
 * call. The result is dropped with void, so nothing here waits for the browser. The minimum height
 * of 44 keeps the small text easy to tap.
 */
function GuideLink({ url }: { url: string }) {
  const copyText = useCopyText()
  return (
    <button
      type="button"
      data-testid="ps-guide-link"
      style={{ alignSelf: 'flex-start', minBlockSize: 44 }}
      onClick={() => void openInAppBrowser(url)}
    >
      <Row gap={6}>
        <Icon icon={HelpIcon} size={18} color="readable-accent" />
        <Text type="label-1" color="readable-accent" style={{ textDecoration: 'underline', textUnderlineOffset: 5 }}>
          {copyText('تفاوت ظرفیت‌ها چیست؟')}
        </Text>
      </Row>
    </button>
  )
}
