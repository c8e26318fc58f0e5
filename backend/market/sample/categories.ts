import type { Category } from '../product.ts'

const category = (slug: string, name: string, parent: string | null = null): Category => ({ slug, name, parent })

/** Parents come before their children. */
export const sampleCategories = [
  category('gift-cards', 'گیفت کارت'),
  category('game-cards', 'فروشگاه‌های بازی', 'gift-cards'),
  category('app-cards', 'اپل و گوگل', 'gift-cards'),
  category('shopping-cards', 'خرید و پرداخت', 'gift-cards'),
  category('games', 'بازی'),
  category('game-keys', 'کلید بازی', 'games'),
  category('game-credit', 'اعتبار درون بازی', 'games'),
  category('software', 'نرم‌افزار'),
  category('office', 'ویندوز و آفیس', 'software'),
  category('security', 'امنیت و ابزار', 'software'),
  category('subscriptions', 'اشتراک'),
  category('streaming', 'فیلم و موسیقی', 'subscriptions'),
  category('ai-and-learning', 'هوش مصنوعی و یادگیری', 'subscriptions'),
  category('messengers', 'پیام‌رسان‌ها', 'subscriptions'),
]
