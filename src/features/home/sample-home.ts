/*
 * Builds placeholder data for home, which HomeScreen passes on as the sample while nothing has
 * loaded. The made-up JSON goes through HomeData.fromJson like a real answer, so the skeleton
 * keeps the same shape when the parsing changes.
 */
import type { JsonMap } from '#core/api/json.ts'
import { samplePrice, skeletonGiftCardJson } from '#features/catalog/sample-products.ts'
import { skeletonOrderJson } from '#features/orders/sample-orders.ts'
import { HomeData } from './home-data.ts'

const tile = (key: string, title: string, subtitle: string): JsonMap => ({
  key,
  title,
  subtitle,
  route: '/store',
  state: 'available',
})

/** Made-up content of the usual length, drawn as a skeleton while the real one loads. */
export function skeletonHomeDashboard(isSignedIn: boolean): HomeData {
  const account = {
    wallet: samplePrice,
    unread_notifications: 2,
    recent_orders: [skeletonOrderJson(0), skeletonOrderJson(1)],
    ai_credits: { label: '1,200 اعتبار' },
  }
  // For a guest `false` is spread, which adds nothing: the wallet is null and the orders are
  // empty, so neither takes up room. No slides or numbers are given, so those blocks stay out of
  // the skeleton.
  return HomeData.fromJson({
    ...(isSignedIn && { account }),
    services: [
      tile('gift_cards', 'گیفت کارت و اعتبار', 'گیفت کارت، اعتبار دیجیتال و شارژ حساب'),
      tile('virtual_numbers', 'شماره مجازی', 'شماره برای تأیید پیامکی سرویس‌ها'),
      tile('ai', 'هوش مصنوعی', 'گفت‌وگو با مدل‌های هوش مصنوعی'),
      tile('vps', 'سرور مجازی', 'سرور مجازی با تحویل آنی و اتوماتیک'),
    ],
    sections: [{ key: 'gift_cards', items: [0, 1, 2, 3, 4].map(skeletonGiftCardJson) }],
  })
}
