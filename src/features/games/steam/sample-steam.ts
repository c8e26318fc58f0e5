import { SteamGame } from './steam-game.ts'
import { SteamHome } from './steam-home.ts'
import { SteamWallet } from './steam-wallet.ts'

// Made-up games and prices, drawn as skeletons while the real ones load.

const games = Array.from({ length: 14 }, (_, index) => ({
  slug: `g${index}`,
  name: `Baldur's Gate ${index + 1}`,
  from: String(2_150_000 + index * 130_000),
  badges: ['گیفت', 'سی‌دی‌کی'],
}))

export const skeletonSteamHome = SteamHome.fromJson({
  featured: games.slice(0, 2),
  games: games.slice(2),
  wallet_open: true,
  search_open: true,
})

const offer = (id: string) => ({
  id,
  name: 'Game',
  region: 'GLOBAL',
  region_label: 'جهانی',
  region_text: 'قابل فعال‌سازی در همهٔ کشورها',
  price: '2450000',
  min: 1,
  max: 5,
})

export const skeletonSteamGame = SteamGame.fromJson({
  slug: 'g',
  name: "Baldur's Gate 3",
  sub: 'Larian Studios',
  intro: 'نقش‌آفرینی حماسی در دنیای Dungeons & Dragons؛ گروه خود را بسازید.',
  facts: [
    { label: 'سازنده', value: 'Larian Studios' },
    { label: 'تاریخ انتشار', value: '2023' },
    { label: 'سبک', value: 'نقش‌آفرینی' },
  ],
  keys: [offer('a'), offer('b')],
  gifts: [{ name: 'گیفت', regions: [offer('c')] }],
})

export const skeletonSteamWallet = SteamWallet.fromJson({
  presets: ['5', '10', '20', '50'].map((amount) => ({ amount, toman: '1040000' })),
  currencies: [
    { code: 'USD', label: 'دلار آمریکا' },
    { code: 'TRY', label: 'لیر ترکیه' },
    { code: 'KZT', label: 'تنگه قزاقستان' },
  ],
})
