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
    title: ['گیفت‌کارت', 'همین حالا'],
    text: 'کد، چند ثانیه پس از پرداخت',
    path: '/store/gift-cards',
    art: 'gift_cards',
    hue: 162,
  },
  {
    name: 'assistant',
    title: ['دستیار هوشمند', 'فارسی‌زبان'],
    text: 'گفت‌وگو، ترجمه، تصویر و ویدیو',
    path: '/ai',
    art: 'ai_hero',
    hue: 205,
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
    title: ['شمارهٔ مجازی', 'بی‌دردسر'],
    text: 'کد نیامد؟ پولتان برمی‌گردد',
    path: '/store/virtual-numbers',
    art: 'virtual_numbers',
    hue: 182,
  },
]

export const bannerSize = { width: 1200, height: 600 }

/** The picture as WebP: `files.add(bannerPicture(banner), 'image/webp')`. */
export const bannerPicture = ({ name }: HomeBanner): Uint8Array<ArrayBuffer> =>
  new Uint8Array(readFileSync(new URL(`./banners/${name}.webp`, import.meta.url)))
