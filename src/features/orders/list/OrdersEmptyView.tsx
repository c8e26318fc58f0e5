/*
 * Fills the orders page when there is nothing to list, with a picture, a heading, an explanation,
 * one button and a few benefits. isGuest picks the explanation, the button, the test id and the
 * side padding; the rest is the same for both. A guest is led to sign in, with '/orders' passed
 * along, and everybody else to the store, which replaces the current page.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { goToLogin } from '#features/account/navigation.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { BoltIcon, ClockIcon, HistoryIcon, type IconDrawing, SignInIcon, StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { MaxWidthBox } from '#ui/layout/MaxWidthBox.tsx'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './list.module.css'

/**
 * Holds the texts as written; copyText comes from a hook, so it can be applied only while the view
 * renders. Each text is also the React key of its card, so two benefits must not share one.
 */
const benefits: readonly { icon: IconDrawing; text: string }[] = [
  { icon: BoltIcon, text: 'دریافت فوری سفارش‌ها' },
  { icon: ClockIcon, text: 'پیگیری وضعیت در لحظه' },
  { icon: HistoryIcon, text: 'دسترسی به سوابق تمامی سفارش‌ها' },
]

/** For whoever has no orders yet: leads a guest to sign in, everybody else to the store. */
export function OrdersEmptyView({ isGuest = false }: { isGuest?: boolean }) {
  // Each text goes through this where it is drawn, so both the guest's and the other wording are
  // looked up only when needed.
  const copyText = useCopyText()
  // Used only in the press handlers. The result of goToLogin is dropped with void, as the button
  // does not wait for the sign-in to end.
  const navigator = useNavigator()
  // Affects the picture alone, 380 against 300; the width of the button is capped at 420 either
  // way.
  const isWide = useIsWide()
  return (
    <Column
      data-testid={isGuest ? 'orders-guest' : 'orders-empty'}
      align="center"
      justify="center"
      padding={{ x: isGuest ? 0 : 16, top: 12, bottom: 32 }}
      style={{ flex: '1 0 auto' }}
    >
      <ArtImage artKey="orders_empty" size={isWide ? 380 : 300} />
      <Text as="h2" type="heading-4" weight={900} align="center" style={{ marginBlock: '12px 8px' }}>
        {copyText('هنوز سفارشی ثبت نشده است')}
      </Text>
      <Text color="text-secondary" align="center" lineHeight={1.7}>
        {isGuest
          ? copyText('برای مشاهده و پیگیری سفارش‌های خود، ابتدا وارد حساب کاربری شوید.')
          : copyText('سفارش‌هایی که پرداخت می‌کنید — در اپ، سایت یا ربات — اینجا نمایش داده می‌شوند.')}
      </Text>
      <div style={{ inlineSize: '100%', marginBlock: 20 }}>
        <MaxWidthBox maxWidth={420}>
          {isGuest ? (
            <PrimaryButton
              data-testid="orders-sign-in"
              label={copyText('ورود به حساب کاربری')}
              icon={SignInIcon}
              onPress={() => void goToLogin(navigator, '/orders')}
            />
          ) : (
            <PrimaryButton
              data-testid="orders-to-store"
              label={copyText('رفتن به فروشگاه')}
              icon={StoreIcon}
              onPress={() => navigator.replace('/store')}
            />
          )}
        </MaxWidthBox>
      </div>
      <div className={styles.benefits}>
        {benefits.map(({ icon, text }) => (
          <GlowCard key={text} radius={18} padding={12}>
            <div className={styles.benefit}>
              <IconBadge icon={icon} size={44} />
              <Text lineHeight={1.5}>{copyText(text)}</Text>
            </div>
          </GlowCard>
        ))}
      </div>
    </Column>
  )
}
