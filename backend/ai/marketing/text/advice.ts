import { isKnown, readAsked } from '#backend/ai/hub/knowledge/asking-words.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { findArticle } from '#backend/ai/hub/knowledge/find-article.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import type { Brief } from './brief.ts'
import type { Fact } from './facts.ts'
import { asksForAdvice } from './read-request.ts'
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

const mostPoints = 6

const teaching = /^(?:آموزش|نحوهٔ?|روش|راهنمای|\S+ (?:نکته|ترفند|راه|روش)(?: (?:برای|دربارهٔ?))?) /u
const countOf = (topic: string) => Number(latinDigits(/^[\d۰-۹]+/.exec(topic)?.[0] ?? ''))

const asksWhy = /^چرا(?!\p{L})/u
const asksHow = /^(?:چطور|چطوری|چجوری|چگونه|روش|طرز|نحوه|مراحل)/

/** What is known about how or why something is done, step by step or sentence by sentence. */
function knownPoints(topic: string): Fact[] {
  const bare = topic.replace(teaching, '')
  const { article, section } = findArticle(topic) ?? findArticle(bare) ?? {}
  const way = article?.sections.find(({ asked }) => asked.some((word) => asksHow.test(word)))
  const text =
    (section ?? (asksHow.test(topic) ? way : undefined))?.text ?? article?.intro ?? factAbout(bare)?.answer ?? ''
  const items = text.split('\n').filter((line) => /^(?:\d+\.|-) /.test(line))
  const said = (items.length > 1 ? items : text.split(/\n+|(?<=[.؟!])\s+/))
    .map((point) => point.replace(/^(?:\d+\.|-) |\*\*|\.$/g, ''))
    .filter(Boolean)
  // A list of other things than the one that was asked for says nothing of it.
  const spokenOf = rootsIn([article?.title, section?.asked, way?.asked, said].flat().join(' '))
  const isAnswer =
    (section || !asksWhy.test(topic)) &&
    readAsked(bare).words.every((word) => word.isLight || isKnown(word, spokenOf) || isAdjective(word.roots[0]!))
  // «۵ نکته» are five.
  const count = countOf(topic)
  return said.length < count || (article && !isAnswer)
    ? []
    : said.slice(0, count || mostPoints).map((text) => ({ text, about: 'other' }))
}

export function pointsAbout({ request, language }: Brief): Fact[] {
  const topic = toldIn(request).text
  const words = readWords(topic)
  const isKnown = words.has('قهوه', 'coffee') && words.isAllOf(known)
  const lesson = isKnown ? lessons.find(({ about }) => words.has(...about)) : undefined
  if (language === 'en') return lesson?.en.map((text) => ({ text, about: 'other' })) ?? []
  return (
    lesson?.fa.map(([text, written, picture]) => ({ text, about: 'other', written, picture })) ??
    (asksForAdvice(topic) ? knownPoints(topic) : [])
  )
}
