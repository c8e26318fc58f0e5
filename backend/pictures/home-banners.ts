import { readFileSync } from 'node:fs'

export interface HomeBanner {
  name: string
  /** Two lines. */
  title: [string, string]
  text: string
  /** Where a tap leads. */
  path: string
  /** The illustration beside the text. */
  art: string
  hue: number
}

/** Wide pictures for the top of home. `npm run art -- banners` draws them from this list. */
export const homeBanners: HomeBanner[] = [
  {
    name: 'gift-cards',
    title: ['گیفت کارت', 'همین حالا'],
    text: 'کد، چند ثانیه پس از پرداخت',
    path: '/store/gift-cards',
    art: 'gift_cards',
    hue: 335,
  },
  {
    name: 'assistant',
    title: ['دستیار هوشمند', 'فارسی‌زبان'],
    text: 'گفت‌وگو، ترجمه، تصویر و ویدئو',
    path: '/ai',
    art: 'ai',
    hue: 210,
  },
  {
    name: 'gaming',
    title: ['بازی‌های تازه', 'به تومان'],
    text: 'استیم، پلی‌استیشن و ایکس‌باکس',
    path: '/store/gaming',
    art: 'gaming',
    hue: 255,
  },
  {
    name: 'numbers',
    title: ['شماره مجازی', 'بی‌دردسر'],
    text: 'کد نیامد؟ پولتان برمی‌گردد',
    path: '/store/virtual-numbers',
    art: 'virtual_numbers',
    hue: 34,
  },
]

/** For phones, and for screens from 700 on. */
export const bannerSizes = {
  tablet: { width: 1200, height: 600 },
  desktop: { width: 1800, height: 600 },
}

export type BannerScreen = keyof typeof bannerSizes

export const bannerFile = ({ name }: HomeBanner, screen: BannerScreen) => `${name}-${screen}.webp`

/** The picture as WebP: `files.add(bannerPicture(banner, 'tablet'), 'image/webp')`. */
export const bannerPicture = (banner: HomeBanner, screen: BannerScreen): Uint8Array<ArrayBuffer> =>
  new Uint8Array(readFileSync(new URL(`./banners/${bannerFile(banner, screen)}`, import.meta.url)))
