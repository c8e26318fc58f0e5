/*
 * Keeps the list of stories and derives the file name, media type and bytes of each from its
 * entry. `isVideo` decides both the extension and the media type, so the two always agree.
 */
import { readFileSync } from 'node:fs'

export interface StoryPicture {
  /**
   * Also the stem of the file in ./stories, so renaming a story means renaming its file.
   */
  name: string
  /** Two lines. */
  title: [string, string]
  text: string
  /** The illustration below the text. */
  art: string
  hue: number
  /** Its illustration floats. */
  isVideo?: boolean
}

/** Pictures and videos that fill a phone's screen. `npm run art -- stories` draws them from this list. */
export const storyPictures = {
  giftCards: {
    name: 'gift-cards',
    title: ['کد هدیه،', 'چند ثانیه بعد'],
    text: 'برای اپل، استیم و پلی‌استیشن',
    art: 'gift_cards',
    hue: 162,
  },
  assistant: {
    name: 'assistant',
    title: ['دستیاری که', 'همیشه بیدار است'],
    text: 'بپرسید، ترجمه کنید، تصویر بسازید',
    art: 'ai_hero',
    hue: 205,
    isVideo: true,
  },
  gaming: {
    name: 'gaming',
    title: ['آخر هفته', 'با بازی تازه'],
    text: 'خرید به تومان، تحویل همان لحظه',
    art: 'gaming',
    hue: 255,
  },
  wallet: {
    name: 'wallet',
    title: ['یک کیف پول', 'برای همه‌چیز'],
    text: 'یک بار شارژ کنید، با یک لمس بخرید',
    art: 'wallet',
    hue: 182,
  },
} satisfies Record<string, StoryPicture>

/**
 * In pixels, upright at 9:16.
 */
export const storySize = { width: 720, height: 1280 }

/**
 * The assistant's is assistant.webm, the wallet's wallet.webp.
 */
export const storyFile = ({ name, isVideo }: StoryPicture) => `${name}.${isVideo ? 'webm' : 'webp'}`

export const storyMediaType = ({ isVideo }: StoryPicture) => (isVideo ? 'video/webm' : 'image/webp')

/**
 * Looked up beside this module, not in the working directory. It reads from disk at each call,
 * blocking until done, and throws if the file has not been drawn yet.
 */
export const storyContent = (picture: StoryPicture): Uint8Array<ArrayBuffer> =>
  new Uint8Array(readFileSync(new URL(`./stories/${storyFile(picture)}`, import.meta.url)))
