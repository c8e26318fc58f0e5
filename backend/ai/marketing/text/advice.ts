import { findArticle } from '#backend/ai/hub/knowledge/find-article.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Brief } from './brief.ts'
import type { Fact } from './facts.ts'
import { toldIn } from './request-pieces.ts'

/** A step as it is said, in the few words that a film shows with it, and what one sees meanwhile. */
type Step = readonly [said: string, written: string, picture: string]

interface Lesson {
  /** One of these words, and no others than those that are known. */
  about: string[]
  fa: Step[]
  en: string[]
}

const rest: Step = ['آب را بعد از جوشیدن نیم دقیقه کنار بگذارید', '۳۰ ثانیه بعد از جوش', 'کتری و بخار آب']

/** What anybody who makes coffee would confirm. */
const lessons: Lesson[] = [
  {
    about: ['فرنچ', 'فرنچ‌پرس', 'french press'],
    fa: [
      ['قهوه را درشت آسیاب کنید، مثل شکر قهوه‌ای', 'آسیاب درشت', 'قهوهٔ آسیاب‌شده کف دست'],
      ['برای هر ۱۵ گرم آب، یک گرم قهوه بریزید', '۱ گرم قهوه برای ۱۵ گرم آب', 'قهوه روی ترازو'],
      rest,
      ['چهار دقیقه صبر کنید و بعد آرام فشار دهید', '۴ دقیقه صبر', 'دستی که اهرم را آرام پایین می‌برد'],
      ['همان موقع در فنجان بریزید تا تلخ نشود', 'همان موقع بریزید', 'قهوه‌ای که در فنجان ریخته می‌شود'],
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
    about: ['نگهداری', 'نگه داری', 'نگه داریم', 'تازه ماندن', 'keep', 'store'],
    fa: [
      ['قهوه را در ظرف دربسته نگه دارید', 'ظرف دربسته', 'درِ ظرف که بسته می‌شود'],
      ['از نور، گرما و رطوبت دورش کنید', 'دور از نور، گرما و رطوبت', 'ظرف قهوه در کابینت'],
      ['دانه بخرید و هر بار به اندازهٔ همان فنجان آسیاب کنید', 'آسیاب به اندازهٔ یک فنجان', 'دانه‌ها در آسیاب دستی'],
      ['به اندازهٔ دو سه هفته بخرید، نه بیشتر', 'خرید برای ۲ تا ۳ هفته', 'بستهٔ کوچک قهوه در دست'],
    ],
    en: [
      'Keep coffee in an airtight container',
      'Keep it away from light, heat and moisture',
      'Buy beans and grind only what you need',
      'Buy no more than you drink in two or three weeks',
    ],
  },
  {
    about: ['دم کردن', 'دم کنیم', 'دم‌آوری', 'brew', 'make'],
    fa: [
      ['قهوه را درست پیش از دم کردن آسیاب کنید', 'آسیاب پیش از دم کردن', 'دانه‌هایی که آسیاب می‌شوند'],
      ['با آب تازه دم کنید، نه آبی که چند بار جوشیده است', 'آب تازه', 'کتری زیر شیر آب'],
      rest,
      ['اگر تلخ شد درشت‌تر آسیاب کنید، اگر ترش شد ریزتر', 'تلخ؟ درشت‌تر. ترش؟ ریزتر.', 'دو فنجان کنار هم'],
    ],
    en: [
      'Grind the coffee right before you brew it',
      'Use fresh water, not water that has boiled several times',
      'Let the boiled water rest for half a minute',
      'Too bitter? Grind coarser. Too sour? Grind finer',
    ],
  },
]

/** A topic is known only when all its words are: «پاک کردن لکهٔ قهوه» is another. */
const known = [
  ...lessons.flatMap(({ about }) => about),
  ...'آموزش طرز روش چطور چگونه نکته چند برای با در خانه قهوه قهوهٔ دمی تازه را رو پرس فرانسه how to coffee at home fresh a with'.split(
    ' ',
  ),
  'چند نکته',
  'درست کردن',
]

const howTo = /^(?:(?:آموزش|طرز|روش|دستور|نحوهٔ?) )+/u

/** The steps of a dish that is known: «طرز تهیهٔ کوکو سبزی». */
function stepsOf(topic: string): Fact[] {
  const { article, section } = (howTo.test(topic) && findArticle(topic)) || {}
  const dish = topic.replace(howTo, '').replace(/^(?:تهیه|پخت|درست کردن)[ٔ‌ی]* /u, '')
  const isNamed = article?.names.some((name) =>
    readWords(dish).isAllOf([name, 'خانگی', 'خونگی', 'خوشمزه', 'ساده', 'سریع']),
  )
  const steps = (isNamed && section?.text.split('\n').filter((line) => /^\d+\. /.test(line))) || []
  return steps.map((line) => ({ text: line.replace(/^\d+\. |\.$/g, ''), about: 'other' }))
}

export function pointsAbout({ request, language }: Brief): Fact[] {
  const topic = toldIn(request).text
  const words = readWords(topic)
  const isKnown = words.has('قهوه', 'coffee') && words.isAllOf(known)
  const lesson = isKnown ? lessons.find(({ about }) => words.has(...about)) : undefined
  if (language === 'en') return lesson?.en.map((text) => ({ text, about: 'other' })) ?? []
  return lesson?.fa.map(([text, written, picture]) => ({ text, about: 'other', written, picture })) ?? stepsOf(topic)
}
