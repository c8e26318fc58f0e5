import type { Brief } from './brief.ts'
import type { Fact } from './facts.ts'

interface Lesson {
  about: RegExp
  fa: string[]
  en: string[]
}

/** What anybody who makes coffee would confirm. About everything else the writer asks its readers. */
const lessons: Lesson[] = [
  {
    about: /فرنچ|french press/i,
    fa: [
      'قهوه را درشت آسیاب کنید، مثل شکر قهوه‌ای',
      'برای هر ۱۵ گرم آب، یک گرم قهوه بریزید',
      'آب را بعد از جوشیدن نیم دقیقه کنار بگذارید',
      'چهار دقیقه صبر کنید و بعد آرام فشار دهید',
      'همان موقع در فنجان بریزید تا تلخ نشود',
    ],
    en: [
      'Grind the coffee coarsely, like brown sugar',
      'Use one gram of coffee for every 15 grams of water',
      'Let the boiled water rest for half a minute',
      'Wait four minutes, then press slowly',
      'Pour it right away so that it doesn’t turn bitter',
    ],
  },
  {
    about:
      /(?:نگه ?‌?داری|تازه ماندن|تازه موندن).*قهوه|قهوه.*(?:نگه ?‌?دار|تازه ب?مان|تازه ب?مون)|(?:keep|store).*coffee/i,
    fa: [
      'قهوه را در ظرف دربسته نگه دارید',
      'از نور، گرما و رطوبت دورش کنید',
      'دانه بخرید و هر بار به اندازهٔ همان فنجان آسیاب کنید',
      'به اندازهٔ دو سه هفته بخرید، نه بیشتر',
    ],
    en: [
      'Keep coffee in an airtight container',
      'Keep it away from light, heat and moisture',
      'Buy beans and grind only what you need',
      'Buy no more than you drink in two or three weeks',
    ],
  },
  {
    about: /قهوه|coffee/i,
    fa: [
      'قهوه را درست پیش از دم کردن آسیاب کنید',
      'با آب تازه دم کنید، نه آبی که چند بار جوشیده است',
      'آب را بعد از جوشیدن نیم دقیقه کنار بگذارید',
      'اگر تلخ شد درشت‌تر آسیاب کنید، اگر ترش شد ریزتر',
    ],
    en: [
      'Grind the coffee right before you brew it',
      'Use fresh water, not water that has boiled several times',
      'Let the boiled water rest for half a minute',
      'Too bitter? Grind coarser. Too sour? Grind finer',
    ],
  },
]

export const pointsAbout = ({ request, language }: Brief): Fact[] =>
  (lessons.find(({ about }) => about.test(request))?.[language] ?? []).map((text) => ({ text, about: 'other' }))
