/*
 * Puts together the settings that the application gets at its start. The answer is a fixed usual
 * one with the members of the current situation laid over it, and `show` chooses that situation.
 * The merge goes one level deep: a member of a situation replaces the usual member whole, so its
 * inner keys aren't filled up from the usual values. Until `show` is called, the usual answer
 * stands alone.
 */
import type { Json } from '#backend/core/answers.ts'

/** Situations that the application meets at its start, by name. */
const situations = {
  normal: {},
  maintenance: {
    maintenance: { active: true, message: 'سرورها را تقویت می‌کنیم و تا ساعت 18:00 برمی‌گردیم.' },
  },
  forcedUpdate: {
    update: { force_update: true, update_url: '/backend/legal/update', latest_version: '1.0.0' },
  },
  softUpdate: {
    update: {
      soft_update: true,
      update_url: '/backend/legal/update',
      latest_version: '0.2.0',
      message: 'نسخهٔ 0.2.0 آماده است: پرداخت سریع‌تر و رفع چند مشکل.',
    },
  },
  otherLooks: {
    appearance: {
      version: '2',
      colors: { dark: { accent: '#FFB84D', on_accent: '#241400' }, light: { accent: '#A85B00' } },
      radii: { lg: 10, xl: 14, card: 10 },
      knobs: { 'text.scale': 1.1, glass: false },
      copy: { فروشگاه: 'بازار', 'هوش مصنوعی': 'دستیار AI' },
      hidden: ['home.support'],
    },
  },
} satisfies Record<string, Json>

/**
 * `satisfies` checks the table without widening it, so this stays a union of the listed names
 * instead of plain `string`.
 */
type Situation = keyof typeof situations

/**
 * Looks at own keys only: `toString`, which the table inherits, isn't a situation.
 */
export const isSituation = (name: string): name is Situation => Object.hasOwn(situations, name)

/** What "/config" answers. */
export class StartConfig {
  #changes: Json = {}

  /** Puts the application into a situation; `changes` replace further members of the answer. */
  show(situation: Situation, changes: Json = {}): void {
    // Starts from the situation and not from earlier changes, so situations don't pile up and
    // `normal` without changes brings back the usual answer.
    this.#changes = { ...situations[situation], ...changes }
  }

  get answer(): Json {
    // With `otherLooks`, `appearance.knobs` holds only that situation's two knobs;
    // `home.featured.width` is gone.
    return { ...usual, ...this.#changes }
  }
}

const usual: Json = {
  maintenance: { active: false, message: '' },
  update: { force_update: false, soft_update: false, update_url: null, message: '', latest_version: '' },
  features: [
    tile('gift_cards', 'گیفت کارت و اعتبار', 'گیفت کارت، اعتبار دیجیتال و شارژ حساب', 'gift', '/store/gift-cards'),
    tile('ai', 'هوش مصنوعی', 'گفت‌وگو با مدل‌های هوش مصنوعی', 'sparkles', '/ai'),
    tile('virtual_numbers', 'شماره مجازی', 'شماره برای تأیید پیامکی سرویس‌ها', 'sim', '/store/virtual-numbers'),
    tile('vps', 'سرور مجازی', 'سرور مجازی با تحویل آنی و اتوماتیک', 'server', '/store/vps'),
    tile('telegram_stars', 'استارز تلگرام', 'ستاره برای هدیه و ربات‌ها', 'star', '/store/gift-cards/telegram-stars'),
    tile('wallet', 'کیف پول', 'موجودی و تراکنش‌ها', 'wallet', '/wallet'),
    tile('referral', 'دعوت از دوستان', 'کمیسیون از خرید دوستان', 'users', '/referral'),
    tile('marketplace', 'بازار وارنلو', 'خرید و فروش میان کاربران', 'store', '/market'),
    tile('stories', 'استوری‌ها', 'خبرهای کوتاه وارنلو', 'play', '/stories'),
  ],
  announcements: [
    {
      id: 1,
      type: 'banner',
      priority: 'info',
      frequency: 'once',
      title: 'دعوت از دوستان',
      message: 'از هر خرید دوستانتان کمیسیون بگیرید.',
      cta: { route: '/referral' },
      cta_label: 'دعوت',
    },
  ],
  links: Object.fromEntries(
    ['terms', 'privacy', 'refund-policy', 'about', 'contact'].map((name) => [name, `/backend/legal/${name}`]),
  ),
  support: {},
  push: { enabled: false },
  polling: {},
  appearance: { version: '1', colors: {}, radii: {}, knobs: { 'home.featured.width': 196 }, copy: {}, hidden: [] },
}

/**
 * A function declaration, so that `usual` can call it above while the module loads.
 */
function tile(key: string, title: string, subtitle: string, icon: string, route: string): Json {
  return { key, title, subtitle, icon, route, badge: null, state: 'available', maintenance_message: null }
}
