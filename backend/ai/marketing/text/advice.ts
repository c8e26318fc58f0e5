import { type AskedWord, isKnown, readAsked } from '#backend/ai/hub/knowledge/asking-words.ts'
import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { findArticle } from '#backend/ai/hub/knowledge/find-article.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { latinDigits } from '#backend/core/digits.ts'
import type { Brief } from './brief.ts'
import { type Fact, factOf } from './facts.ts'
import { stepsFor } from './known-films.ts'
import { adviceTopic } from './openings.ts'
import { asksForAdvice } from './read-request.ts'
import { toldIn } from './request-pieces.ts'
import { careFor, isBeforeOrder, isService } from './things.ts'

interface Lesson {
  /** One of these words, and no others than those that are known. */
  about: string[]
  tips: string[]
}

/** What anybody who makes coffee would confirm, in English; Persian lessons stand in `films/how-to/`. */
const lessons: Lesson[] = [
  {
    about: ['french press'],
    tips: [
      'Grind the coffee coarsely, like brown sugar',
      'Use one gram of coffee for every 15 grams of water',
      'Let the boiled water rest for half a minute',
      'Wait four minutes, then press slowly',
      'Pour it right away so that it doesn’t turn bitter',
    ],
  },
  {
    about: ['keep', 'store'],
    tips: [
      'Keep coffee in an airtight container',
      'Keep it away from light, heat and moisture',
      'Buy beans and grind only what you need',
      'Buy no more than you drink in two or three weeks',
    ],
  },
  {
    about: ['brew', 'make'],
    tips: [
      'Grind the coffee right before you brew it',
      'Use fresh water, not water that has boiled several times',
      'Let the boiled water rest for half a minute',
      'Too bitter? Grind coarser. Too sour? Grind finer',
    ],
  },
]

/** A topic is known only when all its words are. */
const known = [...lessons.flatMap(({ about }) => about), ...'how to coffee at home fresh a with'.split(' ')]

const mostPoints = 6

const teaching = /^(?:آموزش|نحوهٔ?|روش|راهنمای|\S+ (?:نکته|ترفند|راه|روش)(?: (?:برای|دربارهٔ?))?) /u
const figures = ['', 'یک', 'دو', 'سه', 'چهار', 'پنج', 'شش', 'هفت']
/** «۳ نکته», «سه راه» */
function countOf(topic: string): number {
  const [first = ''] = topic.split(' ')
  return Math.max(0, figures.indexOf(first)) || Number(latinDigits(/^[\d۰-۹]+/.exec(first)?.[0] ?? ''))
}

/** «درست کردن لواشک خانگی» */
const making = /^(?:(?:درست|تمیز|دم|خشک|آب) کردن|پختن|پخت|شستن|کاشت|کاشتن|ساختن|دوختن|بافتن) /
/** «مراقبت بعد از لیزر», «صبحانه سالم چی بخوریم» */
const ofUse =
  /^(?:مراقبت|راه‌های (?:کم|صرفه|جلوگیری|پیشگیری|تقویت)|تشخیص|روتین|(?:قبل|پیش) از|انتخاب|ورزش برای|تمرین|نکته‌های|فرق|تفاوت)(?!\p{L})|^چه .*(?:بهتره|خوبه|بهتر است)[؟?]?$|(?:کنیم|بخوریم|بپوشیم|ببینیم|بخریم|بگیریم)[؟?]?$/u
const asksWhy = /^چرا(?!\p{L})/u
const asksHow = /^(?:چطور|چطوری|چجوری|چگونه|روش|طرز|نحوه|مراحل)/

const pointsIn = (text: string): string[] => {
  const items = text.split('\n').filter((line) => /^(?:\d+\.|-) /.test(line))
  const sentences = text.split(/\n+|(?<=[.؟!])\s+/)
  return (items.length > 1 ? items : sentences.length > 1 ? sentences : text.split(/؛\s+/))
    .map((point) => point.replace(/^(?:\d+\.|-) |\*\*|\.$/g, ''))
    .filter(Boolean)
}

/** Whether a word says what is wanted of a thing, though it is among those that mostly say little: «سریع‌تر شارژ کنیم». */
const isWish = ({ roots: [whole = ''] }: AskedWord) => /^(?:انتخاب|خرید|بخر)|(?<!به|بیش|کم|راحت)تر$/.test(whole)

/** The part of an article that answers all that a topic asks: a list of other things says nothing of it. */
function textOfArticle(topic: string, bare: string): string | undefined {
  const { article, section } = findArticle(topic) ?? findArticle(bare) ?? {}
  if (!article) return undefined
  const way = article.sections.find(({ asked }) => asked.some((word) => asksHow.test(word)))
  const part = section ?? (asksHow.test(topic) || making.test(topic) ? way : undefined)
  const text = part?.text ?? article.intro
  const { words } = readAsked(bare)
  const wordsOf = (name: string) => words.filter((word) => isKnown(word, rootsIn(name))).length
  const [name = ''] = [...article.names].sort((one, other) => wordsOf(other) - wordsOf(one))
  const spokenOf = rootsIn([name, article.title, part?.asked, text].flat().join(' '))
  // «چطور مو رو سریع خشک کنیم»: there, adjectives say what is wanted; «کفش سفید» has one that hardly matters.
  const mayMiss = (word: AskedWord) =>
    (word.isLight && !isWish(word)) || (!asksHow.test(topic) && isAdjective(word.roots[0]!))
  // «چرا کیک پف نکرد» lists causes, which are no tips.
  const isOfCauses = /(?<!\p{L})(?:چرا|ن(?:کردن|شدن))(?!\p{L})/u.test([section?.asked, article.title].flat().join(' '))
  const isAnswer =
    (asksWhy.test(topic) ? section : !isOfCauses) && words.every((word) => mayMiss(word) || isKnown(word, spokenOf))
  return isAnswer ? text : undefined
}

/** What is known about how or why something is done, step by step or sentence by sentence. */
function knownPoints(topic: string): Fact[] {
  const bare = topic.replace(teaching, '')
  // «۵ نکته» are five.
  const count = countOf(topic)
  const found = [factAbout(topic), factAbout(bare)]
  // What helps against a toothache doesn't say why it comes at night.
  const answers = asksWhy.test(topic) ? found.filter((fact) => /^(?:چرا|فواید) /.test(fact?.name ?? '')) : found
  const facts = answers.map((fact) => pointsIn(fact?.answer ?? ''))
  const long = facts.filter(({ length }) => length > 2)
  const all = [...long, pointsIn(textOfArticle(topic, bare) ?? ''), ...facts]
  const said = all.find(({ length }) => length >= Math.max(count, 2)) ?? []
  // «ماهی: …» stands beside «مرغ: …» in the same answer.
  const { roots } = readAsked(bare)
  const isNamed = (point: string) =>
    readAsked(/^([^:]{2,20}): /.exec(point)?.[1] ?? '').words.some((word) => isKnown(word, roots))
  const asked = said.some(isNamed) ? said.filter((point) => isNamed(point) || !/^[^:]{2,20}: /.test(point)) : said
  return asked.slice(0, count || mostPoints).map((text) => ({ text, about: 'other' }))
}

const caring = wordSet(`
  چطور چطوری چگونه چجوری از برای نگهداری نگه‌داری نگه‌داریم مراقبت کنیم کنم کردن نکته تا چند ها های و در خانه خونه راهنمای روش آموزش راز باید
  دو سه چهار ۲ ۳ ۴ 2 3 4 را رو طولانی بیشتر سالم تازه درست
`)
/** How a kind of goods is kept: «سه نکته برای نگهداری از گل شمعدانی». */
function keeping(topic: string): Fact[] {
  const words = readWords(topic)
  if (!words.has('نگهداری', 'نگه‌داری', 'نگه‌داریم', 'مراقبت')) return []
  const name = words.list.filter(({ text }) => !caring.has(text)).map(({ text }) => text)
  const tips = careFor(name.join(' ')).filter((text) => !isBeforeOrder(text))
  const count = countOf(topic)
  return tips.length < Math.max(2, count) ? [] : tips.slice(0, count || mostPoints).map(factOf)
}

function adviceOn(topic: string): Fact[] {
  const isLesson = asksForAdvice(topic) || making.test(topic) || (ofUse.test(topic) && !isService(topic))
  if (!isLesson) return []
  const steps = stepsFor(adviceTopic(topic))
  const known = steps.length >= countOf(topic) ? steps : []
  return [known, knownPoints(topic), keeping(topic)].find(({ length }) => length > 0)?.slice() ?? []
}

/** How long a film takes. */
const inShort = / (?:تو|توی|در) (?:[\d۰-۹]+|یک|یه|دو|سه) (?:ثانیه|دقیقه)$/u

export function pointsAbout({ request, language }: Brief): Fact[] {
  const topic = toldIn(request).text.replace(inShort, '')
  if (language === 'fa') return adviceOn(topic)
  const words = readWords(topic)
  const lesson =
    words.has('coffee') && words.isAllOf(known) ? lessons.find(({ about }) => words.has(...about)) : undefined
  return lesson?.tips.map((text) => ({ text, about: 'other' })) ?? []
}
