/*
 * Builds placeholder games with the same parsers that read real answers, so they have the same
 * shape as loaded ones and fields left out here take the parsers' fallbacks. They are made once,
 * when the module is loaded.
 */
import { PsGame } from './ps-game.ts'
import { PsGameSummary } from './ps-game-summary.ts'

// Made-up games, drawn as skeletons while the real ones load.

export const skeletonPsGames: readonly PsGameSummary[] = Array.from({ length: 8 }, (_, index) =>
  PsGameSummary.fromJson({
    slug: `p${index}`,
    name: `Gran Turismo ${index + 1}`,
    from: String(1_890_000 + index * 210_000),
    platforms: ['PS4', 'PS5'],
  }),
)

/**
 * Without capacity_mode the editions are sold whole: with nothing tapped, psSelection takes PS5,
 * edition a and its price of 1890000. The second edition is for PS5 alone, so PS4 would show one
 * edition and PS5 two.
 */
export const skeletonPsGame = PsGame.fromJson({
  slug: 'p',
  name: 'Gran Turismo 7',
  sub: 'Polyphony Digital',
  intro: 'شبیه‌ساز رانندگی افسانه‌ای، با بیش از ۴۰۰ خودرو و پیست‌های واقعی.',
  platforms: ['PS4', 'PS5'],
  editions: [
    {
      id: 'a',
      label: 'Standard Edition',
      platforms: ['PS4', 'PS5'],
      price: '1890000',
      features: ['بازی پایه'],
    },
    {
      id: 'b',
      label: 'Deluxe Edition',
      platforms: ['PS5'],
      price: '2690000',
      features: ['بازی پایه', 'محتوای ویژه'],
    },
  ],
  specs: [
    { label: 'سازنده', value: 'Polyphony Digital' },
    { label: 'زبان', value: 'English' },
  ],
  terms: {
    title: 'نکات مهم قبل از خرید',
    intro: 'لطفاً پیش از خرید این نکات را بخوانید.',
    items: [
      { title: 'تحویل روی اکانت آمریکا', body: 'بازی روی یک اکانت PSN آمریکایی تحویل می‌شود.' },
      { title: 'نصب روی کنسول', body: 'با این اکانت وارد کنسول شوید و بازی را دانلود کنید.' },
    ],
    confirm: 'نکات بالا را خواندم و می‌پذیرم.',
  },
})
