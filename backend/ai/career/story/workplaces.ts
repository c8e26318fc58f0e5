/*
 * Recognises places in a story that has been split into words: addresses, named shops, known
 * employers and places that somebody calls their own. Each finder looks at one position and
 * returns undefined if nothing begins there, so a caller can try them in turn. What they return
 * counts words, not letters, which tells how far to step on. A mark before a word ends a phrase,
 * so nothing is joined across a comma or a full stop.
 */
import { isEmployer } from './lexicon.ts'
import { isProper } from './name-words.ts'
import type { Found } from './piece.ts'
import { timeAt } from './times.ts'
import { isBound, isFiniteVerb, keyOf, phraseAt, spaced, stemOf, textOf, type Word, written } from './words.ts'

const streets = /^(?:خیابون|خیابان|میدون|میدان|بلوار|کوچه|چهارراه|سه‌راه|سه راه|شهرک|جاده|محله|کوی|اتوبان)$/

export const isAddress = (text: string): boolean => streets.test(text.split(' ')[0]!)

/** «خیابون مولوی», «شهرک صنعتی عباس آباد» */
export function addressAt(words: readonly Word[], at: number): Found | undefined {
  const isFree = (place: number) =>
    words[place] !== undefined &&
    !words[place].mark &&
    !/\d/.test(words[place].key) &&
    !phraseAt(words, place) &&
    !isFiniteVerb(words[place])
  if (!streets.test(words[at]!.text) || !isFree(at + 1)) return undefined
  let end = at + 2
  // The first word after the street is taken if it is free; later ones must also be proper names
  // or follow a word from goesBefore. In «شهرک صنعتی عباس آباد», «صنعتی» lets «عباس» in and «عباس»
  // lets «آباد» in, which makes a length of 4.
  while (isFree(end) && (isProper(words[end]!) || goesBefore.test(words[end - 1]!.text))) end += 1
  const text = [written(words[at]!.text), ...words.slice(at + 1, end).map((word) => word.text)].join(' ')
  return { kind: 'city', text: spaced(text), length: end - at }
}

const goesBefore = /^(?:صنعتی|شهید|امام|امین|دکتر|آیت|الله|ولی|عباس|سعادت|یافت)$/

export const isPlaceAt = (words: readonly Word[], at: number): boolean =>
  words[at] !== undefined && !words[at].mark && phraseAt(words, at)?.kind === 'place'

/**
 * The words refused at the start keep out things that merely end like a trade, such as «لباسشویی».
 */
export const shop =
  /^(?!لباس|ظرف|پیاده|شبیه|آماده|بهینه|ذخیره|خصوصی)\S{2,}(?:فروشی|شویی|سازی|تراشی)$|^(?:عکاسی|آهنگری|نجاری|مکانیکی|خیاطی|صافکاری|پخش|چاپ|لبنیات)$/

const trades = /^(?:فروشی|شویی|سازی|تراشی|بافی|پزی|ریسی)$/

/** «قطعه‌سازی نوآور», «میوه فروشی اصغر آقا»: a trade with a name behind it. */
export function shopAt(words: readonly Word[], at: number): number | undefined {
  const [first, second] = [words[at]!, words[at + 1]]
  const isParted = second && !second.mark && trades.test(second.text)
  const length = isParted ? 2 : 1
  if (!isParted && !shop.test(first.text)) return undefined
  const next = words[at + length]
  const isNamed =
    next && !next.mark && !phraseAt(words, at + length) && !timeAt(words, at + length) && !isFiniteVerb(next)
  return isNamed ? length : undefined
}

export function employerAt(words: readonly Word[], at: number): Found | undefined {
  // Longest first, so that a short employer doesn't hide a longer one that begins with the same
  // words.
  for (let length = 4; length > 0; length -= 1) {
    if (!isBound(words, at, at + length)) continue
    const said = words.slice(at, at + length)
    const isBeing = !isEmployer(keyOf(said)) && isEmployer(keyOf(said).replace(/م$/, ''))
    if (!isBeing && !isEmployer(keyOf(said))) continue
    const text = textOf(said)
    return { kind: 'place', text: spaced(isBeing ? stemOf(text) : text), length, isBeing }
  }
  return undefined
}

/** «سالن خودم», «مغازه داشتم» */
export function ownAt(words: readonly Word[], at: number, length: number): Found | undefined {
  const isFree = (place: number) => words[place] !== undefined && !words[place]!.mark
  let end = at + length
  // «کارگاه کوچیک دارم»
  if (isFree(end) && /^(?:کوچیکی?|کوچکی?|بزرگی?|خوبی|اجاره‌ای)$/.test(words[end]!.text)) end += 1
  const begin = end
  while (isFree(end) && /^(?:شخصی|خودم|خودمو|خودم‌و|خودمه|خودمان|خودمون)$/.test(words[end]!.text)) end += 1
  const isOwn = end > begin
  const verb = isFree(end) && /^(?:رو|را)$/.test(words[end]!.text) ? end + 1 : end
  // «مغازه داشتم» with a length of 1 gives «مغازه شخصی», 'worked' and a length of 2. Without such
  // a verb the length stops before «رو» or «را».
  const done = isFree(verb) ? { دارم: 'works' as const, داشتم: 'worked' as const }[words[verb]!.key] : undefined
  if (!isOwn && !done) return undefined
  const kind = spaced(
    words
      .slice(at, at + length)
      .map((word) => written(word.text))
      .join(' '),
  )
  return {
    kind: 'place',
    text: `${kind} شخصی`,
    length: (done ? verb + 1 : end) - at,
    isBeing: done !== undefined,
    done,
  }
}
